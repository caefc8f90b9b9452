namespace VornEngine;

/// <summary>Would ask players whether they may be tracked. Nobody tracks them, so nobody is asked.</summary>
public sealed class CATTRequest
{
    public enum AuthorizationTrackingStatus
    {
        NOT_DETERMINED = 0,
        RESTRICTED = 1,
        DENIED = 2,
        AUTHORIZED = 3,
    }

    public AuthorizationTrackingStatus Status => AuthorizationTrackingStatus.NOT_DETERMINED;

    public void TryShowRequest(Action<AuthorizationTrackingStatus>? callback) => callback?.Invoke(Status);
}
