using Engine;

namespace Client;

/// <summary>
/// Lets a camera drift a little while nothing happens. Where the processor draws, it rests at the plainer levels: then most
/// of the picture can be kept, and a frame takes half the time.
/// </summary>
public sealed class CCameraDrift : Component
{
    private CSettings settings = null!;

    [Authored] private ClipPlayer drift = null!;

    protected override void OnUpdate() => drift.Enabled = !GraphicsDevice.Current.IsSoftware || settings.CurrentQuality >= EQuality.High;

    private void Ctor(CSettings settings) => this.settings = settings;
}
