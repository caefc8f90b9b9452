/*
 * Keeps a pooled health bar above the fighter it has been given. SetAgent ties it to a fighter and
 * picks the colour, and while the bar is enabled, Place moves it before each canvas rendering.
 * SetAgent with null hides the bar and hands it back to the controller it came from.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>The small bar that hovers above a fighter.</summary>
public sealed class CUiHeroBar : CHeroBar, ISimplePoolable, ISimplePoolInitable
{
    [Authored] private Sprite playerBarSprite = null!;
    [Authored] private Sprite enemyBarSprite = null!;

    /// <summary>Takes the colour of the fighter's side.</summary>
    [Authored] private Image healthBarFill = null!;

    private CHeroBarController heroBarController = null!;
    private CCameraManager cameraManager = null!;

    public RectTransform RectTransform => (RectTransform)Transform;
    /// <summary>
    /// Needs a fighter: with no Agent this throws, which is why Place checks first.
    /// </summary>
    public Vector3 TargetPosition => Agent!.HeroBarTransform.Position;
    public Vector3 ToCamera => TargetPosition - cameraManager.MainCamera.Transform.Position;

    private void Ctor(CHeroBarController heroBarController, CCameraManager cameraManager)
    {
        this.heroBarController = heroBarController;
        this.cameraManager = cameraManager;
    }

    public void PoolInit()
    {
        // Ends switched off, so that a waiting bar is not subscribed to the canvas.
        Object.SetActive(true);
        Object.SetActive(false);
    }

    public void Enable()
    {
    }

    /// <summary>
    /// There is nothing to play out, so the caller is answered within the call.
    /// </summary>
    public void Disable(Action onComplete) => onComplete();

    public override void SetAgent(CGameAgent? agent)
    {
        base.SetAgent(agent);
        if (agent == null)
        {
            SetVisible(false);
            // The base has let go of the fighter by now, so the bar goes back without one.
            heroBarController.ReturnHeroBar(this);
            return;
        }

        healthBarFill.Sprite = agent.DataController.IsPlayer ? playerBarSprite : enemyBarSprite;
    }

    protected override void OnEnable() => Canvas.BeforeRender.Add(Place);

    /// <summary>
    /// Has to mirror OnEnable, or the canvas would go on calling a bar that is switched off.
    /// </summary>
    protected override void OnDisable() => Canvas.BeforeRender.Remove(Place);

    /// <summary>Once a frame, after the camera has moved: the bar would trail behind it otherwise.</summary>
    private void Place()
    {
        if (Agent != null)
            RectTransform.SetCanvasPositionFromWorld(cameraManager.MainCamera, heroBarController.CanvasTransform, TargetPosition);
    }
}
