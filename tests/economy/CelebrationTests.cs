using Tests.Ui;

namespace Tests.Rewards;

/// <summary>Rewards are laid out in rows and collected once, whatever the player touches.</summary>
public sealed class CelebrationTests
{
    [Theory]
    [InlineData(5, 0, "1 2 3 4|5")]
    [InlineData(3, 3, "1 2 _ _ 1 2|3 _ _ _ _ 3")]
    [InlineData(1, 3, "1 _ _ _ 1 2|_ _ _ _ _ 3")]
    public void Rewards_stand_in_rows_and_bonus_ones_beside_them(int rewards, int bonus, string rows)
    {
        using var stage = new DialogStage("celebrations/rewards");
        Show(Wilds(rewards), Wilds(bonus));
        stage.Step(60 * 2);
        Assert.Equal(rows, string.Join('|', stage.Dialog.Transform.Find("panel/rows")!.Children.Select(static row => string.Join(' ', row.Children.Select(Amount)))));
    }

    [Fact]
    public void Hasty_touches_collect_once()
    {
        using var stage = new DialogStage("celebrations/rewards");
        var news = Show(Wilds(2), []);
        stage.Step(60 * 2);
        stage.Tap("panel/collect/button", 1);
        stage.Tap("panel/collect/button", 1);
        stage.PressBack();
        stage.Step(60 * 3);
        Assert.Equal(["shown", "hiding", "hidden"], news);
        Assert.False(VexoApplication.Instance!.IsModal);
    }

    private static List<RewardItem> Wilds(int count) =>
        [.. Enumerable.Range(1, count).Select(static amount => new RewardItem { rewardType = RewardType.WILD, amount = amount })];

    private static string Amount(Transform cell)
    {
        var text = cell.GameObject.GetComponent<PurchaseCelebrationReward>()!.rewardText!;
        return text.GameObject.ActiveInHierarchy ? text.Text.TrimStart('x') : "_";
    }

    private static List<string> Show(List<RewardItem> rewards, List<RewardItem> bonus)
    {
        List<string> news = [];
        MultiRewardCollectionCelebrationView.Inst!.ShowUI(rewards, 0, "", "test", bonus, "", () => news.Add("shown"), () => news.Add("hiding"),
            () => news.Add("hidden"), true);
        return news;
    }
}
