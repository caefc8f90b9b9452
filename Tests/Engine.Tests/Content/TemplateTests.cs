/*
 * Checks how template files turn into objects: references between elements, event wiring, placing
 * one template inside another, and the messages for faulty input. Each test starts a headless run
 * on its own small set of files, finds the template and usually copies it before looking at the
 * result. The nested classes at the end are what the XML fills, and their defaults, optional
 * members and private methods are part of what is tested.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class TemplateTests
{
    /// <summary>
    /// Mixes several kinds of attribute: cost belongs to Card, whereas layer, active and tag belong
    /// to the object that carries it. Both tests that use this text count on its values.
    /// </summary>
    private const string CardFile = """
        <Card title="@title" icon="@icon" cost="5" layer="2">
          <with.Pusher pushed="@self.countUp @title.toggle"/>
          <Part name="title" words="Arena of kings" pos="1 2 3" scale="2"/>
          <Part name="icon" active="false" tag="x"/>
          <price gold="3" of="@icon"/>
          <steps at="1 2 3" weight="0.5"/>
          <steps at="4 5 6"/>
        </Card>
        """;

    /// <summary>
    /// The first card overrides values of the template and of its child "title"; the second adds
    /// another Pusher.
    /// </summary>
    private const string MenuFile = """
        <Menu cards="@first @second" prices="1 2.5" mode="Sideways" chosen="GoldCard">
          <GoldCard name="first" cost="7" title.words="First"/>
          <GoldCard name="second"><with.Pusher/></GoldCard>
        </Menu>
        """;

    [Fact]
    public void Elements_become_objects_that_refer_to_each_other()
    {
        using var game = Headless.Start(content: new TextSource(("Templates/GoldCard", CardFile)));

        var template = Content.Find<Card>("GoldCard")!;
        var card = Objects.Copy(template);

        // The copy is called GoldCard after the file, with no suffix for being a copy.
        Assert.Equal(("GoldCard", 2, 5), (card.Name, card.Object.Layer, card.Cost));
        Assert.Equal(("title", "Arena of kings", new Vector3(1, 2, 3)), (card.Title.Name, card.Title.Words, card.Title.Transform.Position));
        Assert.Same(card.Transform, card.Title.Transform.Parent);
        Assert.Equal((false, "x"), (card.Icon!.ActiveSelf, card.Icon.Tag));
        Assert.Equal((3, card.Icon.Transform), (card.Price.Gold, card.Price.Of));
        // The second step leaves weight out and so keeps the 1 from the struct's initialiser.
        Assert.Equal([(new Vector3(1, 2, 3), 0.5f), (new Vector3(4, 5, 6), 1)], card.Steps.Select(step => (step.At, step.Weight)));

        // One signal reaches two methods: CountUp takes the 4, and Toggle is called although it
        // has no parameter for it. The template's count stays 0, so the copy's listeners point at
        // the copy.
        card.Object.Get<Pusher>()!.Pushed.Raise(4);
        Assert.Equal((4, true, 0), (card.Count, card.Title.IsToggled, template.Count));
    }

    [Fact]
    public void A_template_is_placed_by_its_name_and_changed_where_it_stands()
    {
        using var game = Headless.Start(content: new TextSource(("Menus/MainMenu", MenuFile), ("Templates/GoldCard", CardFile)));

        var menu = Objects.Copy(Content.Find<Menu>("MainMenu")!);

        Assert.Equal(["first", "second"], menu.Cards.Select(card => card.Name));
        Assert.Equal([7, 5], menu.Cards.Select(card => card.Cost));
        Assert.Equal(["First", "Arena of kings"], menu.Cards.Select(card => card.Title.Words));
        // An added component does not replace the template's own: the second card has the Pusher
        // from CardFile plus the one from MenuFile.
        Assert.Equal([1, 2], menu.Cards.Select(card => card.Object.GetAllInChildren<Pusher>().Length));
        Assert.Equal([1, 2.5f], menu.Prices);
        Assert.Equal(Direction.Sideways, menu.Mode);
        // A bare template name in an attribute refers to the template itself and places no copy.
        Assert.Same(Content.Find<Card>("GoldCard"), menu.Chosen);
    }

    /// <summary>
    /// The attribute children='body' names the part that receives nested elements. So "row" lands
    /// in "body", and the root still has just the two children "head" and "body".
    /// </summary>
    [Fact]
    public void A_template_with_a_frame_takes_what_is_written_into_it_into_its_inner_part()
    {
        using var game = Headless.Start(content: new TextSource(
            ("Templates/Frame", "<Transform children='body'><Transform name='head'/><Transform name='body'/></Transform>"),
            ("Templates/Board", "<Frame><Transform name='row'/></Frame>")));

        var board = Objects.Copy(Content.Find<Transform>("Board")!);

        Assert.NotNull(board.Find("body/row"));
        Assert.Equal(2, board.ChildCount);
    }

    /// <summary>
    /// One faulty file must yield all its messages in one go, each with the line where the fault
    /// stands.
    /// </summary>
    [Fact]
    public void A_broken_file_lists_all_its_faults()
    {
        const string broken = """
            <Card cost="many" colour="red" icon="@nobody">
              <with.Pushr/>
              <Part name="one" words="x"
                    layer="deep"/>
              <Kard/>
              <steps at="1 2"/>
              <price gold="1" of="@one" tax="2"/>
              <with.Pusher pushed="@self.explode"/>
              <Part stlye="x" style="loud"/>
            </Card>
            """;
        using var game = Headless.Start(content: new TextSource(("Templates/Broken", broken)));
        var faults = new List<string>();
        void Note(string text, string stack, LogType type) => faults.Add(text);
        // The event is static, so the handler has to be removed again below, or it would go on
        // collecting after the test. It is attached after the start because the faults are
        // reported when Find reads the file.
        EngineLog.Received += Note;
        game.Expect("Broken.xml");

        Content.Find<Card>("Broken");

        EngineLog.Received -= Note;
        Assert.Equal(
            [
                "(1): cost=\"many\" is not a whole number",
                "(1): Card has no 'colour'",
                "(1): nothing here is named 'nobody'",
                "(1): Card.Title is not set",
                "(2): unknown component 'Pushr'",
                "(4): layer=\"deep\" is not a whole number",
                "(5): unknown component 'Kard'",
                "(6): at=\"1 2\" is not 3 numbers",
                "(7): Price has no 'tax'",
                "(8): pushed: '@self' has no method 'explode' that fits",
                "(9): the theme has no style 'loud'",
                "(9): Part has no 'stlye'",
            ],
            faults.Select(fault => fault.Replace("Templates/Broken.xml", "")));
    }

    internal enum Direction
    {
        Upright,
        Sideways,
    }

    /// <summary>
    /// The setters are private and content fills the properties all the same. Count lacks
    /// [Authored] and is changed by the signal alone.
    /// </summary>
    internal sealed class Card : Component
    {
        [Authored] public Part Title { get; private set; } = null!;
        [Authored] public SceneObject? Icon { get; private set; }
        [Authored] public int Cost { get; private set; }
        [Authored] public Price Price { get; private set; } = new();
        [Authored] public List<Step> Steps { get; private set; } = [];

        public int Count { get; private set; }

        /// <summary>
        /// Private, and written as "countUp" in the file: the first letter's case does not matter
        /// there.
        /// </summary>
        private void CountUp(int by) => Count += by;
    }

    internal sealed class Price
    {
        [Authored] public int Gold { get; private set; }
        [Authored] public Transform? Of { get; private set; }
    }

    /// <summary>
    /// The explicit parameterless constructor makes the initialiser of Weight run for new Step(). A
    /// default Step, such as an array element, would have weight 0.
    /// </summary>
    internal struct Step()
    {
        [Authored] public Vector3 At;
        [Authored] public float Weight = 1;
    }

    internal sealed class Part : Component
    {
        [Authored] public string Words { get; private set; } = "";

        public bool IsToggled { get; private set; }

        private void Toggle() => IsToggled = !IsToggled;
    }

    internal sealed class Pusher : Component
    {
        /// <summary>
        /// Has no setter: the file adds listeners to the signal that already exists.
        /// </summary>
        [Authored] public Signal<int> Pushed { get; } = new();
    }

    internal sealed class Menu : Component
    {
        [Authored] public Card[] Cards { get; private set; } = [];
        [Authored] public float[] Prices { get; private set; } = [];
        [Authored] public Direction Mode { get; private set; }
        [Authored] public Card? Chosen { get; private set; }
    }
}
