/// <summary>The HUD of the bar game, which counts the fruits that are still covered instead of the cards.</summary>
public class MokuBarGameHud(Lorvane lorvaneGame, IMokuBarGameHudController hudController, SpecialGamesManager? gameManager,
    IInGameProgressCounterManager inGameCounter, IMokuBarGameFruitCardsList mokuBarGameFruitCardsList)
    : SpecialGamesHud(lorvaneGame, hudController, gameManager), IMokuBarGameHud
{
    protected override SpecialGamesType GameType => SpecialGamesType.MokuBar;

    public override void Hide()
    {
        base.Hide();
        inGameCounter.HideMokuBarInventoryHud();
    }

    public override void UpdateCardsLeft()
    {
        base.UpdateCardsLeft();
        UpdateFruitsLeft();
    }

    public void UpdateFruitsLeft() => Controller.UpdateCardsLeftView(mokuBarGameFruitCardsList.GetCoveredCardsList().Count);
}

public interface IMokuBarGameHud
{
    void UpdateFruitsLeft();
}
