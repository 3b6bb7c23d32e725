/** Phones report a drag by themselves. */
export const useDragReports = (onScrollBeginDrag?: (event: any) => void) => ({ onScrollBeginDrag })
