using System.Numerics;
using Engine;

namespace Client;

/// <summary>What one place of the formation gives.</summary>
public sealed class CHudRoleDescription : Component
{
    /// <summary>For the place on which the hero stands.</summary>
    [Authored] private Color ownerColor;

    /// <summary>For those that he could take.</summary>
    [Authored] private Color otherColor;

    [Authored] private Image headerImage = null!;
    [Authored] private Image pointImage = null!;
    [Authored] private Label headerText = null!;
    [Authored] private Label text = null!;

    private CQrTranslation translation = null!;

    /// <summary>What it covers on the screen.</summary>
    public Rect Area
    {
        get
        {
            var size = ((RectTransform)Transform).Rect.Size * Transform.LossyScale.X;
            return new Rect(Transform.Position.X - size.X / 2, Transform.Position.Y, size.X, size.Y);
        }
    }

    public EPositionBonus Bonus { get; private set; }
    public bool IsActive => Object.ActiveSelf;

    public void Setup(EPositionBonus bonus)
    {
        Bonus = bonus;
        Listen(translation.OnLanguageChanged, RefreshTexts);
        RefreshTexts(translation);
        Hide();
    }

    public void Show(Vector3 screenPosition, bool isCurrent)
    {
        headerImage.Color = pointImage.Color = isCurrent ? ownerColor : otherColor;
        Transform.Position = screenPosition;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    private void Ctor(CQrTranslation translation) => this.translation = translation;

    private void RefreshTexts(CQrTranslation _)
    {
        headerText.Text = translation.GetText(Bonus == EPositionBonus.Middle ? "Back" : Bonus.ToString());
        text.Text = string.Join('\n', CPositionBonusTexts.Get(Bonus, translation));
    }
}
