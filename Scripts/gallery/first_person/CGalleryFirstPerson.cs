/*
 * Tries out the pain display, the crosshair, key bindings and purchases on one tab. The first
 * opening sets up the crosshair, store and keys; later openings leave them as they are. After that
 * each button has its own small method, and those that change keys end in ShowKeys, which reads
 * both bindings again. A purchase starts in Buy and ends in End, whatever its outcome.
 */
using Engine;

namespace Client;

/// <summary>What the framework has for games in which players see through somebody's eyes.</summary>
public sealed class CGalleryFirstPerson : CTabContent
{
    private const float Damage = 1.2f, Spread = 12, TurnSpeed = 20;
    private const float SecondsUntilCalm = 0.15f;

    private readonly CGalleryKeys keys = new();

    /// <summary>Forbids the crosshair as long as it is there.</summary>
    private readonly object cover = new();

    private bool isReady, isCovered;

    [Authored] private CGalleryPainHud pain = null!;
    [Authored] private VornEngine.CCrosshairControllerBase crosshair = null!;
    [Authored] private CGalleryPurchasing store = null!;
    [Authored] private Transform view = null!;
    [Authored] private Transform left = null!;
    [Authored] private Transform right = null!;
    [Authored] private Transform behind = null!;
    [Authored] private Label jumpKey = null!;
    [Authored] private Label duckKey = null!;
    [Authored] private Label purchase = null!;

    /// <summary>Nothing is set up before somebody wants to see it: without a file of keys there is an error in the log.</summary>
    protected override void OnOpenEnd()
    {
        if (isReady)
            return;

        // From here on a further opening returns early, so crosshair, store and keys are set up
        // once.
        isReady = true;
        crosshair.EnableCrosshair(CGalleryCrosshair.Type);
        store.Init(typeof(CGalleryPurchaseResolver));
        // Must come before ShowKeys, which reads the bindings.
        keys.Init();
        ShowKeys();
    }

    /// <summary>
    /// Scaled by the frame's time, so the view turns equally fast at any frame rate.
    /// </summary>
    protected override void OnUpdate() => view.Rotate(new System.Numerics.Vector3(0, TurnSpeed * Time.Delta, 0));

    private void HitFromLeft() => Hit(left);

    private void HitFromRight() => Hit(right);

    private void HitFromBehind() => Hit(behind);

    private void Hit(Transform from) => pain.HudDamageApply(from, Damage, doBloodEffect: true);

    private void Weaken(bool isWeak) => pain.SetLowHealthPulseLoop(isWeak);

    private void Shoot()
    {
        // The crosshair opens to 12 and closes to 0 again after 0.15 seconds.
        crosshair.SetSpread(Spread);
        VornEngine.CTimerExtensionsForComponent.Timer(this, () => crosshair.SetSpread(0), SecondsUntilCalm);
    }

    private void Cover()
    {
        isCovered = !isCovered;
        // The same object is passed for forbidding and for allowing, as it stands for the one who
        // forbids.
        crosshair.SetCanActivate(!isCovered, cover);
    }

    /// <summary>Ducking takes the key that jumping had.</summary>
    private void DuckWithSpace()
    {
        keys.ChangeButtonKey(CGalleryKeys.Duck, (int)Key.Space);
        // Both labels are written, since one new binding can change two actions.
        ShowKeys();
    }

    private void DiscardKeys()
    {
        keys.DiscardSettings();
        ShowKeys();
    }

    private void SaveKeys() => keys.SaveChanges();

    private void ShowKeys()
    {
        jumpKey.Text = $"Jump: {Name(CGalleryKeys.Jump)}";
        duckKey.Text = $"Duck: {Name(CGalleryKeys.Duck)}";

        // Code 0 means that the action has no key; any other code is shown by its name in Key.
        string Name(int action) => keys.GetKeyCode(action) is not 0 and var key ? $"{(Key)key}" : "no key";
    }

    private void Buy()
    {
        // Set before the purchase starts, because an answer may come within the call and its text
        // must stay.
        purchase.Text = "Choose how it ends";
        store.BuyProduct(CGalleryPurchaseResolver.Product, (_, _) => End("Bought"), data => End($"Not bought: {data.PurchaseFailedReason}"));
    }

    private void End(string how)
    {
        purchase.Text = how;
        // Called after success and failure alike, so that no purchase is left running.
        store.FinishRunningPurchase();
    }
}
