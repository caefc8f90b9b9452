namespace VornEngine;

/// <summary>Countries by their two-letter code. The numbers are fixed: first those where the maker's games are sold most, then all others by name.</summary>
public enum ECountryCode
{
    None = 0,
    AE, AR, AT, AU, BE, BR, CA, CH, CL, CO, CZ, DE, DK, EG, ES, FI, FR, GB, GR, HK, HR, HU, ID, IE, IL, IN, IT, JP,
    KR, MX, MY, NL, NO, NZ, PH, PL, PT, RO, RU, SA, SE, SG, SI, SK, TH, TR, TW, UA, US, VN, ZA, AF, AX, AL, DZ, AS,
    AD, AO, AI, AQ, AG, AM, AW, AZ, BS, BH, BD, BB, BY, BZ, BJ, BM, BT, BO, BQ, BA, BW, BV, IO, BN, BG, BF, BI, CV,
    KH, CM, KY, CF, TD, CN, CX, CC, KM, CD, CG, CK, CR, CI, CU, CW, CY, DJ, DM, DO, EC, SV, GQ, ER, EE, SZ, ET, FK,
    FO, FJ, GF, PF, TF, GA, GM, GE, GH, GI, GL, GD, GP, GU, GT, GG, GN, GW, GY, HT, HM, VA, HN, IS, IR, IQ, IM, JM,
    JE, JO, KZ, KE, KI, KP, KW, KG, LA, LV, LB, LS, LR, LY, LI, LT, LU, MO, MK, MG, MW, MV, ML, MT, MH, MQ, MR, MU,
    YT, FM, MD, MC, MN, ME, MS, MA, MZ, MM, NA, NR, NP, NC, NI, NE, NG, NU, NF, MP, OM, PK, PW, PS, PA, PG, PY, PE,
    PN, PR, QA, RE, RW, BL, SH, KN, LC, MF, PM, VC, WS, SM, ST, SN, RS, SC, SL, SX, SB, SO, GS, SS, LK, SD, SR, SJ,
    SY, TJ, TZ, TL, TG, TK, TO, TT, TN, TM, TC, TV, UG, UM, UY, UZ, VU, VE, VG, VI, WF, EH, YE, ZM, ZW,
}
