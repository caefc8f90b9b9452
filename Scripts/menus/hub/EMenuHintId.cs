namespace Client;

/// <summary>What <see cref="CHintMenu"/> can explain.</summary>
public enum EMenuHintId
{
    None = 0,
    RewardedVideo = 1,
}
