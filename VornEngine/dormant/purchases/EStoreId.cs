namespace VornEngine;

public enum EStoreId
{
    None = 0,
    GooglePlayStore = 1,
    iTunes = 2,
    Editor = 3,
}
