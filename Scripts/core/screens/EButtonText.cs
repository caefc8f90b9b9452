namespace Client;

/// <summary>The captions of a dialog's buttons. Their numbers are part of the text keys.</summary>
public enum EButtonText
{
    None = 0,
    Retry = 1,
    Ok = 2,
    Exit = 3,
    Update = 4,
    ContinueAsGuest = 5,
    UseLocal = 6,
    UseRemote = 7,
    Claim = 8,
    KeepProgress = 9,
    DeleteSave = 10,
    Cancel = 11,
    GoTo = 12,
}
