/*
 * Shows a timed notice when the preregistration offer is among the player's purchases. Ctor
 * listens for the offer being processed, while Init looks for one that is already waiting; both
 * end in Announce, which lets one of them through.
 */
using System.Collections;
using Engine;
using ServerData;

namespace Client;

/// <summary>Tells those who had signed up before the game came out, once, that their gift has arrived.</summary>
public sealed class CHudPreregistrationNotification : Component
{
    private const float InitialShowDelay = 3;
    private const float ShowSeconds = 5;
    private const float FadeSeconds = 0.3f;
    private const EShopOfferId PreregistrationId = EShopOfferId.Preregistration;

    [Authored] private CanvasGroup notice = null!;

    private CPlayer player = null!;

    public void Init()
    {
        if (player.PlayerPurchases.UnclaimedPurchases.Contains(PreregistrationId))
            Announce(InitialShowDelay);
    }

    private void Ctor(CPlayer player, CQrPurchasing purchasing)
    {
        this.player = player;
        Listen(purchasing.UnresolvedPurchaseProcessed, OnUnclaimedPurchase);
    }

    private void OnUnclaimedPurchase(EShopOfferId offer)
    {
        if (offer == PreregistrationId)
            Announce(delay: 0);
    }

    private void Announce(float delay)
    {
        if (player.PlayerPurchases.SeenNotification)
            return;

        // Set before the routine starts, so the other route finds it set even while the notice is
        // still waiting out its delay.
        player.PlayerPurchases.SeenNotification = true;
        Run(Show(delay));
    }

    private IEnumerator Show(float delay)
    {
        yield return Wait.Seconds(delay);
        notice.Object.SetActive(true);
        notice.Alpha = 0;
        Tweens.Fade(notice, 1, FadeSeconds);
        // Counts from the start of the fade, so the notice is fully visible for about 4.7 of the 5
        // seconds.
        yield return Wait.Seconds(ShowSeconds);
        Tweens.Fade(notice, 0, FadeSeconds).OnComplete(() => notice.Object.SetActive(false));
    }
}
