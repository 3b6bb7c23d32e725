// Written by scripts/make-countries.mjs. Country, calling code, common name, then the names in these languages.
export const languages = ['common', 'deu', 'fra', 'hrv', 'ita', 'nld', 'por', 'spa']

export const countryRows = `AD|376|Andorra||Andorre|Andora||||
AE|971|United Arab Emirates|Vereinigte Arabische Emirate|Émirats arabes unis|Ujedinjeni Arapski Emirati|Emirati Arabi Uniti|Verenigde Arabische Emiraten|Emirados Árabes Unidos|Emiratos Árabes Unidos
AF|93|Afghanistan|||Afganistan|||Afeganistão|Afganistán
AG|1|Antigua and Barbuda|Antigua und Barbuda|Antigua-et-Barbuda|Antigva i Barbuda|Antigua e Barbuda|Antigua en Barbuda|Antígua e Barbuda|Antigua y Barbuda
AI|1|Anguilla|||Angvila||||
AL|355|Albania|Albanien|Albanie|Albanija||Albanië|Albânia|
AM|374|Armenia|Armenien|Arménie|Armenija||Armenië|Arménia|
AO|244|Angola|||||||
AQ||Antarctica|Antarktis|Antarctique|Antarktika|Antartide||Antártida|Antártida
AR|54|Argentina|Argentinien|Argentine|||Argentinië||
AS|1|American Samoa|Amerikanisch-Samoa|Samoa américaines|Američka Samoa|Samoa Americane|Amerikaans Samoa|Samoa Americana|Samoa Americana
AT|43|Austria|Österreich|Autriche|Austrija||Oostenrijk|Áustria|
AU|61|Australia|Australien|Australie|Australija||Australië|Austrália|
AW|297|Aruba|||||||
AX|358|Åland Islands|Åland|Ahvenanmaa|Ålandski otoci|Isole Aland|Ålandeilanden|Alândia|Alandia
AZ|994|Azerbaijan|Aserbaidschan|Azerbaïdjan|Azerbajdžan||Azerbeidzjan|Azerbeijão|Azerbaiyán
BA|387|Bosnia and Herzegovina|Bosnien und Herzegowina|Bosnie-Herzégovine|Bosna i Hercegovina|Bosnia ed Erzegovina|Bosnië en Herzegovina|Bósnia e Herzegovina|Bosnia y Herzegovina
BB|1|Barbados||Barbade|||||
BD|880|Bangladesh|Bangladesch||Bangladeš||||
BE|32|Belgium|Belgien|Belgique|Belgija|Belgio|België|Bélgica|Bélgica
BF|226|Burkina Faso|||||||
BG|359|Bulgaria|Bulgarien|Bulgarie|Bugarska||Bulgarije|Bulgária|
BH|973|Bahrain||Bahreïn|Bahrein|Bahrein|Bahrein|Bahrein|Bahrein
BI|257|Burundi|||||||
BJ|229|Benin||Bénin|||||Benín
BL|590|Saint Barthélemy|Saint-Barthélemy|Saint-Barthélemy||Antille Francesi||São Bartolomeu|San Bartolomé
BM|1|Bermuda||Bermudes|Bermudi|||Bermudas|Bermudas
BN|673|Brunei|||Brunej||||
BO|591|Bolivia|Bolivien|Bolivie|Bolivija|||Bolívia|
BQ|599|Caribbean Netherlands|Karibische Niederlande|Pays-Bas caribéens|Bonaire, Sint Eustatius i Saba|Paesi Bassi caraibici|Caribisch Nederland|Países Baixos Caribenhos|Caribe Neerlandés
BR|55|Brazil|Brasilien|Brésil||Brasile|Brazilië|Brasil|Brasil
BS|1|Bahamas|||Bahami||Bahama’s||
BT|975|Bhutan||Bhoutan|Butan|||Butão|Bután
BV||Bouvet Island|Bouvetinsel|Île Bouvet|Otok Bouvet|Isola Bouvet|Bouveteiland|Ilha Bouvet|Isla Bouvet
BW|267|Botswana|||Bocvana||||
BY|375|Belarus||Biélorussie|Bjelorusija|Bielorussia|Wit-Rusland|Bielorússia|Bielorrusia
BZ|501|Belize|||||||Belice
CA|1|Canada|Kanada||Kanada|||Canadá|Canadá
CC|61|Cocos (Keeling) Islands|Kokosinseln|Îles Cocos|Kokosovi Otoci|Isole Cocos e Keeling|Cocoseilanden|Ilhas Cocos (Keeling)|Islas Cocos o Islas Keeling
CD|243|DR Congo|Kongo (Dem. Rep.)|Congo (Rép. dém.)|Kongo, Demokratska Republika|Congo (Rep. Dem.)|Congo (DRC)|República Democrática do Congo|Congo (Rep. Dem.)
CF|236|Central African Republic|Zentralafrikanische Republik|République centrafricaine|Srednjoafrička Republika|Repubblica Centrafricana|Centraal-Afrikaanse Republiek|República Centro-Africana|República Centroafricana
CG|242|Republic of the Congo|Kongo|Congo|Kongo|Congo|Congo|Congo|Congo
CH|41|Switzerland|Schweiz|Suisse|Švicarska|Svizzera|Zwitserland|Suíça|Suiza
CI|225|Ivory Coast|Côte d'Ivoire|Côte d'Ivoire|Obala Bjelokosti|Costa d'Avorio|Ivoorkust|Costa do Marfim|Costa de Marfil
CK|682|Cook Islands|Cookinseln|Îles Cook|Cookovo Otočje|Isole Cook|Cookeilanden|Ilhas Cook|Islas Cook
CL|56|Chile||Chili|Čile|Cile|Chili||
CM|237|Cameroon|Kamerun|Cameroun|Kamerun|Camerun|Kameroen|Camarões|Camerún
CN|86|China||Chine|Kina|Cina|||
CO|57|Colombia|Kolumbien|Colombie|Kolumbija|||Colômbia|
CR|506|Costa Rica|||Kostarika||||
CU|53|Cuba|Kuba||Kuba||||
CV|238|Cape Verde|Kap Verde|Îles du Cap-Vert|Zelenortska Republika|Capo Verde|Kaapverdië|Cabo Verde|Cabo Verde
CW|599|Curaçao||||||ilha da Curação|Curazao
CX|61|Christmas Island|Weihnachtsinsel|Île Christmas|Božićni otok|Isola di Natale|Christmaseiland|Ilha do Natal|Isla de Navidad
CY|357|Cyprus|Zypern|Chypre|Cipar|Cipro||Chipre|Chipre
CZ|420|Czechia|Tschechien|Tchéquie|Češka|Cechia|Tsjechië|Chéquia|Chequia
DE|49|Germany|Deutschland|Allemagne|Njemačka|Germania|Duitsland|Alemanha|Alemania
DJ|253|Djibouti|Dschibuti||Džibuti|Gibuti|||
DK|45|Denmark|Dänemark|Danemark|Danska|Danimarca|Denemarken|Dinamarca|Dinamarca
DM|1|Dominica||Dominique|Dominika||||
DO|1|Dominican Republic|Dominikanische Republik|République dominicaine|Dominikanska Republika|Repubblica Dominicana|Dominicaanse Republiek|República Dominicana|República Dominicana
DZ|213|Algeria|Algerien|Algérie|Alžir||Algerije|Argélia|Argelia
EC|593|Ecuador||Équateur|Ekvador|||Equador|
EE|372|Estonia|Estland|Estonie|Estonija||Estland|Estónia|
EG|20|Egypt|Ägypten|Égypte|Egipat|Egitto|Egypte|Egito|Egipto
EH|212|Western Sahara|Westsahara|Sahara Occidental|Zapadna Sahara|Sahara Occidentale|Westelijke Sahara|Saara Ocidental|Sahara Occidental
ER|291|Eritrea||Érythrée|Eritreja|||Eritreia|
ES|34|Spain|Spanien|Espagne|Španjolska|Spagna|Spanje|Espanha|España
ET|251|Ethiopia|Äthiopien|Éthiopie|Etiopija|Etiopia|Ethiopië|Etiópia|Etiopía
FI|358|Finland|Finnland|Finlande|Finska|Finlandia||Finlândia|Finlandia
FJ|679|Fiji|Fidschi|Fidji|Fiđi|Figi|||Fiyi
FK|500|Falkland Islands|Falklandinseln|Îles Malouines|Falklandski Otoci|Isole Falkland o Isole Malvine|Falklandeilanden|Ilhas Malvinas|Islas Malvinas
FM|691|Micronesia|Mikronesien|Micronésie|Mikronezija||Micronesië|Micronésia|
FO|298|Faroe Islands|Färöer-Inseln|Îles Féroé|Farski Otoci|Isole Far Oer|Faeröer|Ilhas Faroé|Islas Faroe
FR|33|France|Frankreich||Francuska|Francia|Frankrijk|França|Francia
GA|241|Gabon|Gabun|||||Gabão|Gabón
GB|44|United Kingdom|Vereinigtes Königreich|Royaume-Uni|Ujedinjeno Kraljevstvo|Regno Unito|Verenigd Koninkrijk|Reino Unido|Reino Unido
GD|1|Grenada||Grenade||||Granada|
GE|995|Georgia|Georgien|Géorgie|Gruzija||Georgië|Geórgia|
GF|594|French Guiana|Französisch-Guayana|Guyane|Francuska Gvajana|Guyana francese|Frans-Guyana|Guiana Francesa|Guayana Francesa
GG|44|Guernsey||Guernesey|||||
GH|233|Ghana|||Gana|||Gana|
GI|350|Gibraltar||||Gibilterra|||
GL|299|Greenland|Grönland|Groenland|Grenland|Groenlandia|Groenland|Gronelândia|Groenlandia
GM|220|Gambia||Gambie|Gambija|||Gâmbia|
GN|224|Guinea||Guinée|Gvineja||Guinee|Guiné|
GP|590|Guadeloupe|||Gvadalupa|Guadeloupa||Guadalupe|Guadalupe
GQ|240|Equatorial Guinea|Äquatorialguinea|Guinée équatoriale|Ekvatorijalna Gvineja|Guinea Equatoriale|Equatoriaal-Guinea|Guiné Equatorial|Guinea Ecuatorial
GR|30|Greece|Griechenland|Grèce|Grčka|Grecia|Griekenland|Grécia|Grecia
GS||South Georgia|Südgeorgien und die Südlichen Sandwichinseln|Géorgie du Sud-et-les Îles Sandwich du Sud|Južna Georgija i otočje Južni Sandwich|Georgia del Sud e Isole Sandwich Meridionali|Zuid-Georgia en Zuidelijke Sandwicheilanden|Ilhas Geórgia do Sul e Sandwich do Sul|Islas Georgias del Sur y Sandwich del Sur
GT|502|Guatemala|||Gvatemala||||
GU|1|Guam|||||||
GW|245|Guinea-Bissau||Guinée-Bissau|Gvineja Bisau||Guinee-Bissau|Guiné-Bissau|Guinea-Bisáu
GY|592|Guyana|||Gvajana|||Guiana|
HK|852|Hong Kong|Hongkong||||Hongkong||
HM||Heard Island and McDonald Islands|Heard und die McDonaldinseln|Îles Heard-et-MacDonald|Otok Heard i otočje McDonald|Isole Heard e McDonald|Heard-en McDonaldeilanden|Ilha Heard e Ilhas McDonald|Islas Heard y McDonald
HN|504|Honduras|||||||
HR|385|Croatia|Kroatien|Croatie|Hrvatska|Croazia|Kroatië|Croácia|Croacia
HT|509|Haiti||Haïti|||Haïti||Haití
HU|36|Hungary|Ungarn|Hongrie|Mađarska|Ungheria|Hongarije|Hungria|Hungría
ID|62|Indonesia|Indonesien|Indonésie|Indonezija||Indonesië|Indonésia|
IE|353|Ireland|Irland|Irlande|Irska|Irlanda|Ierland|Irlanda|Irlanda
IL|972|Israel||Israël|Izrael|Israele|Israël||
IM|44|Isle of Man|Insel Man|Île de Man|Otok Man|Isola di Man||Ilha de Man|Isla de Man
IN|91|India|Indien|Inde|Indija|||Índia|
IO|246|British Indian Ocean Territory|Britisches Territorium im Indischen Ozean|Territoire britannique de l'océan Indien|Britanski Indijskooceanski teritorij|Territorio britannico dell'oceano indiano|Britse Gebieden in de Indische Oceaan|Território Britânico do Oceano Índico|Territorio Británico del Océano Índico
IQ|964|Iraq|Irak|Irak|Irak||Irak|Iraque|Irak
IR|98|Iran||||||Irão|
IS|354|Iceland|Island|Islande|Island|Islanda|IJsland|Islândia|Islandia
IT|39|Italy|Italien|Italie|Italija|Italia|Italië|Itália|Italia
JE|44|Jersey||||Isola di Jersey|||
JM|1|Jamaica|Jamaika|Jamaïque|Jamajka|Giamaica|||
JO|962|Jordan|Jordanien|Jordanie||Giordania|Jordanië|Jordânia|Jordania
JP|81|Japan||Japon||Giappone||Japão|Japón
KE|254|Kenya|Kenia||Kenija||Kenia|Quénia|Kenia
KG|996|Kyrgyzstan|Kirgisistan|Kirghizistan|Kirgistan|Kirghizistan|Kirgizië|Quirguistão|Kirguizistán
KH|855|Cambodia|Kambodscha|Cambodge|Kambodža|Cambogia|Cambodja|Camboja|Camboya
KI|686|Kiribati|||||||
KM|269|Comoros|Komoren|Comores|Komori|Comore|Comoren|Comores|Comoras
KN|1|Saint Kitts and Nevis|St. Kitts und Nevis|Saint-Christophe-et-Niévès|Sveti Kristof i Nevis|Saint Kitts e Nevis|Saint Kitts en Nevis|São Cristóvão e Nevis|San Cristóbal y Nieves
KP|850|North Korea|Nordkorea|Corée du Nord|Sjeverna Koreja|Corea del Nord|Noord-Korea|Coreia do Norte|Corea del Norte
KR|82|South Korea|Südkorea|Corée du Sud|Južna Koreja|Corea del Sud|Zuid-Korea|Coreia do Sul|Corea del Sur
KW|965|Kuwait||Koweït|Kuvajt||Koeweit||
KY|1|Cayman Islands|Kaimaninseln|Îles Caïmans|Kajmanski otoci|Isole Cayman|Caymaneilanden|Ilhas Caimão|Islas Caimán
KZ|7|Kazakhstan|Kasachstan||Kazahstan|Kazakistan|Kazachstan|Cazaquistão|Kazajistán
LA|856|Laos|||||||
LB|961|Lebanon|Libanon|Liban|Libanon|Libano|Libanon|Líbano|Líbano
LC|1|Saint Lucia|St. Lucia|Sainte-Lucie|Sveta Lucija|Santa Lucia||Santa Lúcia|Santa Lucía
LI|423|Liechtenstein|||Lihtenštajn||||
LK|94|Sri Lanka|||Šri Lanka||||
LR|231|Liberia|||Liberija|||Libéria|
LS|266|Lesotho|||Lesoto|||Lesoto|
LT|370|Lithuania|Litauen|Lituanie|Litva|Lituania|Litouwen|Lituânia|Lituania
LU|352|Luxembourg|Luxemburg||Luksemburg|Lussemburgo|Luxemburg|Luxemburgo|Luxemburgo
LV|371|Latvia|Lettland|Lettonie|Latvija|Lettonia|Letland|Letónia|Letonia
LY|218|Libya|Libyen|Libye|Libija|Libia|Libië|Líbia|Libia
MA|212|Morocco|Marokko|Maroc|Maroko|Marocco|Marokko|Marrocos|Marruecos
MC|377|Monaco|||Monako|Principato di Monaco||Mónaco|Mónaco
MD|373|Moldova|Moldawien|Moldavie||Moldavia|Moldavië|Moldávia|Moldavia
ME|382|Montenegro||Monténégro|Crna Gora||||
MF|590|Saint Martin|Saint-Martin|Saint-Martin|Sveti Martin||Saint-Martin|São Martinho|
MG|261|Madagascar|Madagaskar||Madagaskar||Madagaskar|Madagáscar|
MH|692|Marshall Islands|Marshallinseln|Îles Marshall|Maršalovi Otoci|Isole Marshall|Marshalleilanden|Ilhas Marshall|Islas Marshall
MK|389|North Macedonia|Nordmazedonien|Macédoine du Nord|Sjeverna Makedonija|Macedonia del Nord|Noord-Macedonië|Macedónia do Norte|Macedonia del Norte
ML|223|Mali|||||||
MM|95|Myanmar||Birmanie|Mijanmar|Birmania|||
MN|976|Mongolia|Mongolei|Mongolie|Mongolija||Mongolië|Mongólia|
MO|853|Macau|Macao|Macao|Makao|Macao|Macao||Macao
MP|1|Northern Mariana Islands|Nördliche Marianen|Îles Mariannes du Nord|Sjevernomarijanski otoci|Isole Marianne Settentrionali|Noordelijke Marianeneilanden|Marianas Setentrionais|Islas Marianas del Norte
MQ|596|Martinique||||Martinica||Martinica|Martinica
MR|222|Mauritania|Mauretanien|Mauritanie|Mauritanija||Mauritanië|Mauritânia|
MS|1|Montserrat|||||||
MT|356|Malta||Malte|||||
MU|230|Mauritius||Île Maurice|Mauricijus|||Maurício|Mauricio
MV|960|Maldives|Malediven||Maldivi|Maldive|Maldiven|Maldivas|Maldivas
MW|265|Malawi|||Malavi||||
MX|52|Mexico|Mexiko|Mexique|Meksiko|Messico||México|México
MY|60|Malaysia||Malaisie|Malezija|Malesia|Maleisië|Malásia|Malasia
MZ|258|Mozambique|Mosambik||Mozambik|Mozambico||Moçambique|
NA|264|Namibia||Namibie|Namibija||Namibië|Namíbia|
NC|687|New Caledonia|Neukaledonien|Nouvelle-Calédonie|Nova Kaledonija|Nuova Caledonia|Nieuw-Caledonië|Nova Caledónia|Nueva Caledonia
NE|227|Niger||||||Níger|Níger
NF|672|Norfolk Island|Norfolkinsel|Île Norfolk|Otok Norfolk|Isola Norfolk|Norfolkeiland|Ilha Norfolk|Isla de Norfolk
NG|234|Nigeria||Nigéria|Nigerija|||Nigéria|
NI|505|Nicaragua|||Nikaragva|||Nicarágua|
NL|31|Netherlands|Niederlande|Pays-Bas|Nizozemska|Paesi Bassi|Nederland|Holanda|Países Bajos
NO|47|Norway|Norwegen|Norvège|Norveška|Norvegia|Noorwegen|Noruega|Noruega
NP|977|Nepal||Népal|||||
NR|674|Nauru|||||||
NU|683|Niue|||||||
NZ|64|New Zealand|Neuseeland|Nouvelle-Zélande|Novi Zeland|Nuova Zelanda|Nieuw-Zeeland|Nova Zelândia|Nueva Zelanda
OM|968|Oman||||oman||Omã|Omán
PA|507|Panama||||||Panamá|Panamá
PE|51|Peru||Pérou||Perù||Perú|Perú
PF|689|French Polynesia|Französisch-Polynesien|Polynésie française|Francuska Polinezija|Polinesia Francese|Frans-Polynesië|Polinésia Francesa|Polinesia Francesa
PG|675|Papua New Guinea|Papua-Neuguinea|Papouasie-Nouvelle-Guinée|Papua Nova Gvineja|Papua Nuova Guinea|Papoea-Nieuw-Guinea|Papua Nova Guiné|Papúa Nueva Guinea
PH|63|Philippines|Philippinen||Filipini|Filippine|Filipijnen|Filipinas|Filipinas
PK|92|Pakistan||||||Paquistão|Pakistán
PL|48|Poland|Polen|Pologne|Poljska|Polonia|Polen|Polónia|Polonia
PM|508|Saint Pierre and Miquelon|St. Pierre und Miquelon|Saint-Pierre-et-Miquelon|Sveti Petar i Mikelon|Saint-Pierre e Miquelon|Saint Pierre en Miquelon|Saint-Pierre e Miquelon|San Pedro y Miquelón
PN||Pitcairn Islands|Pitcairninseln|Îles Pitcairn|Pitcairnovo otočje|Isole Pitcairn|Pitcairneilanden|Ilhas Pitcairn|Islas Pitcairn
PR|1|Puerto Rico||Porto Rico|Portoriko|Porto Rico||Porto Rico|
PS|970|Palestine|Palästina||Palestina|Palestina|Palestijnse gebieden|Palestina|Palestina
PT|351|Portugal||||Portogallo|||
PW|680|Palau||Palaos (Palau)|||||
PY|595|Paraguay|||Paragvaj|||Paraguai|
QA|974|Qatar|Katar||Katar|||Catar|Catar
RE|262|Réunion||||Riunione||Reunião|Reunión
RO|40|Romania|Rumänien|Roumanie|Rumunjska||Roemenië|Roménia|Rumania
RS|381|Serbia|Serbien|Serbie|Srbija||Servië|Sérvia|
RU|7|Russia|Russland|Russie|Rusija||Rusland|Rússia|Rusia
RW|250|Rwanda|Ruanda||Ruanda|Ruanda||Ruanda|Ruanda
SA|966|Saudi Arabia|Saudi-Arabien|Arabie Saoudite|Saudijska Arabija|Arabia Saudita|Saoedi-Arabië|Arábia Saudita|Arabia Saudí
SB|677|Solomon Islands|Salomonen|Îles Salomon|Solomonski Otoci|Isole Salomone|Salomonseilanden|Ilhas Salomão|Islas Salomón
SC|248|Seychelles|Seychellen||Sejšeli||Seychellen|Seicheles|
SD|249|Sudan||Soudan|||Soedan|Sudão|Sudán
SE|46|Sweden|Schweden|Suède|Švedska|Svezia|Zweden|Suécia|Suecia
SG|65|Singapore|Singapur|Singapour|Singapur|||Singapura|Singapur
SH|290|Saint Helena, Ascension and Tristan da Cunha|St. Helena, Ascension und Tristan da Cunha|Sainte-Hélène, Ascension et Tristan da Cunha|Sveta Helena|Sant'Elena, Ascensione e Tristan da Cunha|Sint-Helena, Ascension en Tristan da Cunha|Santa Helena, Ascensão e Tristão da Cunha|Santa Elena, Ascensión y Tristán de Acuña
SI|386|Slovenia|Slowenien|Slovénie|Slovenija||Slovenië|Eslovénia|Eslovenia
SJ|47|Svalbard and Jan Mayen|Spitzbergen und Jan Mayen|Svalbard et Jan Mayen|Svalbard i Jan Mayen|Svalbard e Jan Mayen|Svalbard en Jan Mayen|Ilhas Svalbard e Jan Mayen|Islas Svalbard y Jan Mayen
SK|421|Slovakia|Slowakei|Slovaquie|Slovačka|Slovacchia|Slowakije|Eslováquia|Eslovaquia
SL|232|Sierra Leone|||Sijera Leone|||Serra Leoa|
SM|378|San Marino||Saint-Marin|||||
SN|221|Senegal||Sénégal|||||
SO|252|Somalia||Somalie|Somalija||Somalië|Somália|
SR|597|Suriname||Surinam|Surinam||||Surinam
SS|211|South Sudan|Südsudan|Soudan du Sud|Južni Sudan|Sudan del sud|Zuid-Soedan|Sudão do Sul|Sudán del Sur
ST|239|São Tomé and Príncipe|São Tomé und Príncipe|São Tomé et Príncipe|Sveti Toma i Princip|São Tomé e Príncipe|Sao Tomé en Principe|São Tomé e Príncipe|Santo Tomé y Príncipe
SV|503|El Salvador||Salvador|Salvador||||
SX|1|Sint Maarten||Saint-Martin|Sveti Martin|||São Martinho|
SY|963|Syria|Syrien|Syrie|Sirija|Siria|Syrië|Síria|Siria
SZ|268|Eswatini|Swasiland|Swaziland|Svazi|Swaziland|Swaziland|Suazilândia|Suazilandia
TC|1|Turks and Caicos Islands|Turks-und Caicosinseln|Îles Turques-et-Caïques|Otoci Turks i Caicos|Isole Turks e Caicos|Turks-en Caicoseilanden|Ilhas Turks e Caicos|Islas Turks y Caicos
TD|235|Chad|Tschad|Tchad|Čad|Ciad|Tsjaad|Chade|
TF||French Southern and Antarctic Lands|Französische Süd- und Antarktisgebiete|Terres australes et antarctiques françaises|Francuski južni i antarktički teritoriji|Territori Francesi del Sud|Franse Gebieden in de zuidelijke Indische Oceaan|Terras Austrais e Antárticas Francesas|Tierras Australes y Antárticas Francesas
TG|228|Togo|||||||
TH|66|Thailand||Thaïlande|Tajland|Tailandia||Tailândia|Tailandia
TJ|992|Tajikistan|Tadschikistan|Tadjikistan|Tađikistan|Tagikistan|Tadzjikistan|Tajiquistão|Tayikistán
TK|690|Tokelau||||Isole Tokelau|||Islas Tokelau
TL|670|Timor-Leste|Osttimor|Timor oriental|Istočni Timor|Timor Est|Oost-Timor||Timor Oriental
TM|993|Turkmenistan||Turkménistan||||Turquemenistão|Turkmenistán
TN|216|Tunisia|Tunesien|Tunisie|Tunis||Tunesië|Tunísia|Túnez
TO|676|Tonga|||||||
TR|90|Türkiye|Türkei|Turquie|Turska|Turchia|Turkije|Turquia|Turquía
TT|1|Trinidad and Tobago|Trinidad und Tobago|Trinité-et-Tobago|Trinidad i Tobago|Trinidad e Tobago|Trinidad en Tobago|Trinidade e Tobago|Trinidad y Tobago
TV|688|Tuvalu|||||||
TW|886|Taiwan||Taïwan|Tajvan|||Ilha Formosa|Taiwán
TZ|255|Tanzania|Tansania|Tanzanie|Tanzanija|||Tanzânia|
UA|380|Ukraine|||Ukrajina|Ucraina|Oekraïne|Ucrânia|Ucrania
UG|256|Uganda||Ouganda|||Oeganda||
UM||United States Minor Outlying Islands|Kleinere Inselbesitzungen der Vereinigten Staaten|Îles mineures éloignées des États-Unis|Mali udaljeni otoci SAD-a|Isole minori esterne degli Stati Uniti d'America|Kleine afgelegen eilanden van de Verenigde Staten|Ilhas Menores Distantes dos Estados Unidos|Islas Ultramarinas Menores de Estados Unidos
US|1|United States|Vereinigte Staaten|États-Unis|Sjedinjene Američke Države|Stati Uniti d'America|Verenigde Staten|Estados Unidos|Estados Unidos
UY|598|Uruguay|||Urugvaj|||Uruguai|
UZ|998|Uzbekistan|Usbekistan|Ouzbékistan|||Oezbekistan|Uzbequistão|Uzbekistán
VA|39|Vatican City|Vatikanstadt|Cité du Vatican|Vatikan|Città del Vaticano|Vaticaanstad|Cidade do Vaticano|Ciudad del Vaticano
VC|1|Saint Vincent and the Grenadines|St. Vincent und die Grenadinen|Saint-Vincent-et-les-Grenadines|Sveti Vincent i Grenadini|Saint Vincent e Grenadine|Saint Vincent en de Grenadines|São Vincente e Granadinas|San Vicente y Granadinas
VE|58|Venezuela|||||||
VG|1|British Virgin Islands|Britische Jungferninseln|Îles Vierges britanniques|Britanski Djevičanski Otoci|Isole Vergini Britanniche|Britse Maagdeneilanden|Ilhas Virgens|Islas Vírgenes del Reino Unido
VI|1|United States Virgin Islands|Amerikanische Jungferninseln|Îles Vierges des États-Unis|Američki Djevičanski Otoci|Isole Vergini americane|Amerikaanse Maagdeneilanden|Ilhas Virgens dos Estados Unidos|Islas Vírgenes de los Estados Unidos
VN|84|Vietnam||Viêt Nam|Vijetnam|||Vietname|
VU|678|Vanuatu|||||||
WF|681|Wallis and Futuna|Wallis und Futuna|Wallis-et-Futuna|Wallis i Fortuna|Wallis e Futuna|Wallis en Futuna|Wallis e Futuna|Wallis y Futuna
WS|685|Samoa|||||||
XK|383|Kosovo|||||||
YE|967|Yemen|Jemen|Yémen|Jemen||Jemen|Iémen|
YT|262|Mayotte|||||||
ZA|27|South Africa|Südafrika|Afrique du Sud|Južnoafrička Republika|Sud Africa|Zuid-Afrika|África do Sul|Sudáfrica
ZM|260|Zambia|Sambia|Zambie|Zambija|||Zâmbia|
ZW|263|Zimbabwe|Simbabwe||Zimbabve||||Zimbabue`
