/*
 * Checks that copying a component copies its whole object with the authored state. The template is
 * filled with references to its own child and to an object outside, then copied, and the copy
 * examines its own private fields. References into the template must lead to the matching part of
 * the copy, while those to the outside stay as they are.
 */
using System.Numerics;

namespace Engine.Tests;

[Collection("Engine")]
public sealed class CopyTests
{
    [Fact]
    public void A_copy_takes_over_what_is_authored_and_points_into_itself()
    {
        using var game = Headless.Start();
        var outside = new SceneObject("outside");
        var template = new SceneObject("card") { Layer = 3, Tag = "cards" };
        template.Transform.LocalPosition = new Vector3(1, 2, 3);
        var icon = new SceneObject("icon", template.Transform);
        // Switched off so that the copy has a state other than the default to take over.
        icon.SetActive(false);
        var card = template.Add<Bearer>();
        card.Fill(icon, outside.Transform);

        var copy = Objects.Copy(card);

        var copiedIcon = copy.Transform.Child(0).Object;
        Assert.NotSame(icon, copiedIcon);
        Assert.False(copiedIcon.ActiveSelf);
        Assert.Equal((3, "cards", new Vector3(1, 2, 3)), (copy.Object.Layer, copy.Object.Tag, copy.Transform.LocalPosition));
        copy.Check(copiedIcon, outside.Transform);
    }

    private sealed class Bearer : Component
    {
        /// <summary>
        /// A struct, a private class in an array and a list without a setter each hold references,
        /// so the copy has to follow them at every depth.
        /// </summary>
        private readonly struct Price
        {
            [Authored] public readonly int Gold;
            [Authored] public readonly Transform? Purse;
            public Price(int gold, Transform? purse) => (Gold, Purse) = (gold, purse);
        }

        private sealed class Row
        {
            [Authored] public string Text = "";
            [Authored] public List<SceneObject> Marks { get; } = [];
        }

        [Authored] private SceneObject? icon;
        [Authored] private Transform? far;
        [Authored] private Price price;
        [Authored] private Row[] rows = [];
        /// <summary>
        /// Not authored: Fill sets it to 7 and the copy must have 0.
        /// </summary>
        private int forgotten;

        public void Fill(SceneObject icon, Transform far)
        {
            (this.icon, this.far, forgotten) = (icon, far, 7);
            price = new Price(5, icon.Transform);
            rows = [new Row { Text = "first", Marks = { icon, far.Object } }];
        }

        public void Check(SceneObject expectedIcon, Transform expectedFar)
        {
            Assert.Same(expectedIcon, icon);
            Assert.Same(expectedFar, far);
            Assert.Equal((5, expectedIcon.Transform), (price.Gold, price.Purse));
            Assert.Equal("first", rows[0].Text);
            // One list mixes both kinds: the first mark is led to the copied icon, the second
            // stays the outside object.
            Assert.Equal([expectedIcon, expectedFar.Object], rows[0].Marks);
            Assert.Equal(0, forgotten);
        }
    }
}
