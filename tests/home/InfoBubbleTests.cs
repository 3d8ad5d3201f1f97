/*
 * Follows one info bubble controller through the ways a bubble can end: its time runs out, another
 * replaces it, the player touches something, Escape is pressed or the menu beneath it closes. It
 * is one long scenario on a single player, so each part starts from the state the last one left,
 * and ended keeps counting across the first parts.
 */
using Tests.Road;

namespace Tests.Home;

public sealed class InfoBubbleTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-bubbles").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_bubble_goes_by_itself_or_for_the_next_one_or_at_a_touch()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        var bubbles = InfoBubbleUIController.Inst!;
        var caller = player.Find("Home Buttons/take/UI_FreeCoinsButton/panel/button")!.Transform;
        var ended = 0;

        bubbles.DisplayMoreCardsHelperCardsInfoBubble(caller, () => ended++, 1);
        // The bubble was given a duration of 1: it still stands after 50 steps and is gone after
        // 110, with its callback run once.
        player.Step(50);
        Assert.Equal((true, 0), (bubbles.isShowing, ended));
        player.Step(60);
        Assert.Equal((false, 1), (bubbles.isShowing, ended));

        bubbles.DisplayMoreCardsHelperCardsInfoBubble(caller, () => ended++, 1);
        player.Step(10);
        bubbles.DisplayPreGameInfoBubble(caller, "booster_torch", "booster_torch_desc");
        // The replaced bubble reports its end, which makes ended 2. The long wait shows that its
        // old timer neither closes the new bubble nor reports a second time.
        player.Step(120);
        Assert.Equal((true, 2), (bubbles.isShowing, ended));
        Assert.False(bubbles.moreCardsHelperCardsGrp.ActiveSelf);

        player.Click("Home Top/Coins/panel/menu");
        Assert.False(bubbles.isShowing);

        // The touch that closed the bubble also opened the menu, which needs time before its row
        // can be clicked.
        player.Step(60);
        player.Click("row/stars");
        player.Step(20);
        Assert.True(bubbles.isShowing);
        // He reads about golden stars, so they stay golden.
        Assert.DoesNotContain(SceneManager.FindComponents<InfoBubbleUICaller>().SelectMany(static one => one.GameObject.GetComponentsInChildren<Image>(true)), static one => one.IsGreyed);
        Assert.True(bubbles.GetComponent<Canvas>()!.Tier.CompareTo(VexoMenuUIController.Inst!.GetComponent<Canvas>()!.Tier) > 0);

        // The bubble came from a click in the menu, so Escape takes the bubble and leaves the menu
        // open.
        player.PressBack();
        player.Step(30);
        Assert.Equal((false, true), (bubbles.isShowing, VexoMenuUIController.Inst!.IsShowing));

        // Nobody asked for this one, so Escape means the menu.
        player.Step(60);
        bubbles.DisplayMoreCardsHelperCardsInfoBubble(player.Find("row/stars")!.Transform, null, 5);
        player.PressBack();
        player.StepUntil("the menu goes", static () => VexoMenuUIController.Inst.OrNull() is not { IsShowing: true });
        player.Click("Home Top/Coins/panel/menu");
        player.Step(60);

        // The menu goes, and so does what it explains.
        player.Click("row/stars");
        player.Step(20);
        VexoMenuUIController.Inst!.Hide();
        player.Step(30);
        Assert.False(bubbles.isShowing);
        player.ExpectReport("infobubble", ("value_varchar2", "stars"));
        player.AssertContent();
    }
}
