/*
 * Checks the order in which nested reward categories hand out rewards, using two minimal private
 * types to close the generic base class.
 */
namespace ServerData.Tests;

public class CRewardsCategoryTests
{
    [Fact]
    public void A_category_gives_its_rewards_in_turn_and_an_inner_one_moves_on_only_when_asked()
    {
        var category = new Category().Add("A").Add("B").AddSubcategory(new Category().Add("X").Add("Y"));

        // The query is lazy and each draw advances the category, so it must be enumerated just
        // once. The inner category keeps its place between visits: X, Y, then X again.
        var given = Enumerable.Range(0, 9).Select(_ => category.GetNextReward().Name);

        Assert.Equal("ABXABYABX", string.Concat(given));
    }

    private sealed class Category : CRewardsCategory<Category, Reward>
    {
        public Category Add(string name) => AddReward(new Reward(name));
    }

    private sealed class Reward(string name) : CRewardsCategory<Category, Reward>.CReward
    {
        public string Name { get; } = name;
    }
}
