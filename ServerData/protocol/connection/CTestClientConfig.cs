namespace ServerData;

/// <summary>Who a built-in test client says it is. Without a token there is none.</summary>
public static class CTestClientConfig
{
    public const string AuthToken = "";
    public const string DeviceIdPrefix = "test-device-";
    public const string AuthUidPrefix = "test-user-";
    public const string Name = "Test client";
}
