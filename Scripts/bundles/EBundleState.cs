namespace Client;

/// <summary>What loading screens tell about bundles. The numbers are part of the text keys.</summary>
public enum EBundleState
{
    None = 0,
    Downloading = 1,
    Unpacking = 2,
    Loading = 3,
    Error = 4,
}
