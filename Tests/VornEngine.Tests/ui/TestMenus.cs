/*
 * Builds a scene with a menu manager for the menu tests and writes down what the manager reports.
 * The constructor puts the menus, templates and extra files of a test into the scene text, starts
 * the game, attaches its listeners and then calls Init on the manager. From then on a test opens
 * menus with Open, lets time pass through Game and reads the lines with TakeLog. ScreenMenu is the
 * plain menu of these scenes, and its attributes decide whether it may open or be closed by going
 * back.
 */
using System.Globalization;
using Engine;

namespace VornEngine.Tests;

/// <summary>A scene with menus, and what happened in it, such as "1 opens" and "1 open".</summary>
internal sealed class TestMenus : IDisposable
{
    private readonly GameRun game;
    /// <summary>
    /// Shared by the manager's listeners and the notes of the tests, so both stand in the order in
    /// which they happened.
    /// </summary>
    private readonly List<string> log = [];

    /// <param name="elements">The menus; those with a name are in the scene, others lie in templates.</param>
    /// <param name="manager">More attributes and values of the manager.</param>
    public TestMenus(
        string elements, string inGameMenus, string templates = "", string manager = "", Func<Type, string, Asset?>? assets = null, params (string Name, string Text)[] files)
    {
        // The strategies are found by the names that menus give in their strategies attribute.
        // Fade with speed 10 takes a tenth of a second, as long as the moves with a duration of
        // 0.1; a duration of 0 ends within the call.
        game = Headless.Start("Menus", content: new TextSource([
            ("Configs/Strategies", """
                <configs of="CMenuStrategyBase">
                  <CMenuStrategyBlend name="Fade" speed="10"/>
                  <CMenuStrategyScaleBlend name="Grow"><openAnim duration="0.1"/><closeAnim duration="0.1"/></CMenuStrategyScaleBlend>
                  <CMenuStrategyScaleBlend name="Jump"><openAnim duration="0"/><closeAnim duration="0"/></CMenuStrategyScaleBlend>
                  <CMenuStrategyScaleBlend name="JumpIn"><openAnim duration="0"/><closeAnim duration="0.1"/></CMenuStrategyScaleBlend>
                  <CMenuStrategySlideIn name="JumpUp"><openAnim duration="0"/><closeAnim duration="0.1"/></CMenuStrategySlideIn>
                  <CMenuStrategySimpleAnimation name="Clip"/>
                  <CMenuStrategySimpleAnimator name="State"/>
                  <CMenuStrategyComplexAnimator name="States"/>
                  <CMenuStrategySlideIn name="Slide"><openAnim duration="0.1"/><closeAnim duration="0.1"/></CMenuStrategySlideIn>
                </configs>
                """),
            ("Scenes/Menus", $"""
                <scene><RectTransform><with.Canvas/><with.Raycaster/>
                  <CMenuManagerBase name="manager" inGameMenus="{inGameMenus}" fill="0">{templates}{manager}</CMenuManagerBase>
                  {elements}
                </RectTransform></scene>
                """),
            .. files])
        {
            Assets = assets ?? ((_, _) => null),
        });
        Manager = game.Find<CMenuManagerBase>();
        Manager.OnMenuOpenStartCallback.AddListener(menu => Note(menu, "opens"));
        Manager.OnMenuOpenEndCallback.AddListener(menu => Note(menu, "open"));
        Manager.OnMenuCloseStartCallback.AddListener(menu => Note(menu, "closes"));
        Manager.OnMenuClosedCallback.AddListener(menu => Note(menu, "closed"));
        Manager.OnLastMenuCloseEnd.AddListener(() => log.Add("none left"));
        // Comes after the listeners are added, so that nothing it sets off is missed. It also
        // registers the menus, so a duplicate id is reported before a test gets this object.
        Manager.Init();
    }

    public GameRun Game => game;
    public CMenuManagerBase Manager { get; }

    /// <summary>
    /// The mark only quiets the compiler: an id without a menu is not caught here.
    /// </summary>
    public ScreenMenu this[int id] => Manager.GetMenu<ScreenMenu>(id)!;

    /// <summary>What has happened since the last call.</summary>
    public string TakeLog()
    {
        // Joined before the list is cleared; with nothing new the result is an empty text.
        var text = string.Join(", ", log);
        log.Clear();
        return text;
    }

    public void Note(string what) => log.Add(what);

    /// <summary>
    /// Without closeCurrent the new menu goes on top of the open ones.
    /// </summary>
    public void Open(int id, bool closeCurrent = false) => Manager.OpenMenu<ScreenMenu>(id, closeCurrent: closeCurrent);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The fixed culture keeps the ids the same on every machine, as the tests compare the text
    /// exactly.
    /// </summary>
    private void Note(CMenuBase menu, string what) => log.Add(string.Create(CultureInfo.InvariantCulture, $"{menu.GetMenuId()} {what}"));
}

/// <summary>A menu whose id stands in its file.</summary>
internal sealed class ScreenMenu : CMenuBase
{
    /// <summary>
    /// Filled from the attribute of the same name in the scene text, as are the two below; no code
    /// here sets them.
    /// </summary>
    [Authored] private int id;
    [Authored] private bool refuses;
    [Authored] private bool mustBeAnswered;

    /// <summary>
    /// Asked by the manager before it opens the menu; false leads to the caller's onFail.
    /// </summary>
    public override bool CanBeOpened => !refuses;
    public override bool CanBeClosedByEscape => !mustBeAnswered;

    /// <summary>What it does when another menu has closed.</summary>
    public Action? Answer { get; set; }

    public override int GetMenuId() => id;

    /// <summary>
    /// Runs while the manager is still dealing with the close, so an Answer may change the open
    /// menus under it. Without an Answer nothing happens.
    /// </summary>
    public override void OnOtherMenuClosed(CMenuBase closedMenu) => Answer?.Invoke();
}
