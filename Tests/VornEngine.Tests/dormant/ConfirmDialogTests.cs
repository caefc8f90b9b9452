/*
 * Opens a confirm dialog, clicks its buttons and reads the log of menu events to see in which
 * order things happen. The scene comes from markup with three buttons and a second menu, and
 * TestDialog supplies what the abstract dialog needs. The dialog is opened twice, so the second
 * round shows whether anything set for the first one is still there.
 */
using System.Numerics;
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class ConfirmDialogTests
{
    [Fact]
    public void The_answer_comes_before_the_dialog_goes()
    {
        using var menus = new TestMenus("""
            <TestDialog name="dialog" content="@content"><with.Canvas/><with.Raycaster/>
              <buttons id="Positive" button="@yes"/>
              <buttons id="Negative" button="@no"/>
              <buttons id="Confirm"  button="@ok"/>
              <Label name="content"/>
              <Image name="yes" at="-200 0" size="100"><with.Button/></Image>
              <RectTransform name="no" at="200 0" size="100"><with.Button target="@picture"/><Image name="picture" sprite="No" size="100"/></RectTransform>
              <Image name="ok" size="100"><with.Button/></Image>
            </TestDialog>
            <ScreenMenu name="next" id="2"/>
            """, "@dialog @next", assets: (type, name) => type == typeof(Sprite) ? new Sprite(name, Texture.White, new Rect(0, 0, 1, 1), new Vector2(0.5f)) : null);
        // The callback sets the dialog up while it is being opened. The two-button form leaves the
        // confirm button inactive, which is checked below.
        menus.Manager.OpenMenu<TestDialog>(1, dialog => dialog!
            .InitAsTwoButtons(() => menus.Open(2), "")
            .SetTextContentRaw("Delete everything?")
            .SetAction(EConfirmDialogButtonId.Negative, () => menus.Note("no"))
            .SetCanBeCloseByEscape(false));
        Assert.Equal("Delete everything?", menus.Game.TextOf("content"));
        Assert.False(menus.Game.Find<Button>("ok").Object.ActiveSelf);
        Assert.Equal("No", menus.Game.Find<Image>("picture").Sprite?.Name);
        Assert.False(menus.Manager.TryEscapeCurrentMenu());

        // Empties the log, so that the next reading holds nothing but the effects of the click.
        menus.TakeLog();
        menus.Game.Click("yes");
        // The action opens menu 2 first, and the dialog closes after that. Closing first would put
        // the entries of menu 1 in front.
        Assert.Equal("2 opens, 2 open, 1 closes, 1 closed", menus.TakeLog());

        // Nothing is left of the first question.
        menus.Manager.OpenMenu<TestDialog>(1, dialog => dialog!.SetActiveDefaultButtons(EConfirmDialogButtonId.Negative));
        menus.TakeLog();
        menus.Game.Click("no");
        // This time no action was given for the negative button. A "no" in the log would mean that
        // the action of the first opening had survived.
        Assert.Equal("1 closes, 1 closed", menus.TakeLog());
    }

    private sealed class TestDialog : CMenuConfirmDialog<TestDialog>
    {
        public override string DefaultHeaderText => "";
        public override string DefaultConfirmButtonText => "";
        public override string DefaultPositiveButtonText => "";
        public override string DefaultNegativeButtonText => "";

        /// <summary>
        /// Must agree with the id passed to OpenMenu in the test.
        /// </summary>
        public override int GetMenuId() => 1;
    }
}
