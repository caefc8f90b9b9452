using Client;
using Engine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class ButtonSoundTests
{
    /// <summary>Whoever makes a screen does not notice what cannot be heard.</summary>
    [Fact]
    public void Every_button_clicks()
    {
        using var game = PassTests.Start(level: 9);
        var mute = new SortedSet<string>();
        foreach (var id in Enum.GetValues<EMenuId>())
        {
            if (game.Menus.GetMenu<CMenu>(id) == null)
                continue;

            game.Open(id, ScreenPictureTests.Openers.GetValueOrDefault(id));
            mute.UnionWith(Objects.FindAll<Button>().Where(IsMute).Select(button => $"{button.Transform.Parent?.Name}/{button.Object.Name}"));
            game.Menus.KillAllMenus();
        }
        Assert.True(mute.Count == 0, $"These are mute: {string.Join(", ", mute)}");
    }

    /// <summary>Dialogs and skills play the sound themselves. What covers the window is silent.</summary>
    private static bool IsMute(Button button) =>
        button.Object.Get<CButtonAudio>() == null && button.Object.Get<CSkillButtonUi>() == null && button.Object.GetInParents<CDialogMenu>() == null
        && ((RectTransform)button.Transform).WorldArea.Width < Screen.Width / 2;
}
