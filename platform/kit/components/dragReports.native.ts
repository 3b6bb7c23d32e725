export const useDragReports = (onScrollBeginDrag?: (event: any) => void) => ({ onScrollBeginDrag })
