namespace VornEngine;

/// <summary>How far a bundle has come. From <see cref="NetworkError"/> on it is not coming any more.</summary>
public enum EBundleLoadResult
{
    None = 0,
    Running = 1,
    /// <summary>On this machine, but not open.</summary>
    Downloaded = 2,
    /// <summary>Open.</summary>
    Done = 3,
    NetworkError = 4,
    FileDontExist = 5,
    InvalidBundle = 6,
    Aborted = 7,
    UnpackFailed = 8,
}
