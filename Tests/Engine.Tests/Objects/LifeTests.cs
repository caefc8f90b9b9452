namespace Engine.Tests;

[Collection("Engine")]
public sealed class LifeTests
{
    [Fact]
    public void A_component_lives_from_creation_to_destruction()
    {
        using var game = Headless.Start();
        Diary.Lines.Clear();

        var o = new SceneObject("o");
        o.Add<Diary>();
        Diary.Lines.Add("returned");
        game.Step(2);
        o.SetActive(false);
        o.SetActive(true);
        Objects.Destroy(o);
        Diary.Lines.Add("destroying");
        Assert.True(o.Exists());
        game.Step();
        Assert.False(o.Exists());

        Assert.Equal(
            ["o create", "o enable", "returned", "o start", "o update", "o late", "o update", "o late", "o disable", "o enable", "destroying", "o update", "o late", "o disable", "o destroy"],
            Diary.Lines);
    }
}
