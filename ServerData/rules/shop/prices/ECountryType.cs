namespace ServerData;

/// <summary>Countries with store prices of their own, by their two-letter codes.</summary>
public enum ECountryType
{
    AE, AT, AU, BD, BE, BG, BH, BM, BO, BR, CA, CH, CL, CO, CR, CY, CZ, DE, DK, DZ, EC, EE, EG, ES, FI,
    FM, FR, GB, GE, GH, GI, GR, HK, HR, HU, ID, IE, IL, IN, IQ, IT, JO, JP, KE, KH, KR, KW, KY, KZ, LI,
    LK, LT, LU, LV, MA, MC, MM, MO, MX, MY, NG, NL, NO, NZ, OM, PA, PE, PH, PK, PL, PT, PY, QA, RO, RS,
    SA, SE, SG, SI, SK, SM, SV, TC, TH, TR, TW, TZ, UA, US, VA, VG, VN, ZA,
}
