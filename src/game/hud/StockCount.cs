/// <summary>The number of cards in the stock, on its uppermost card.</summary>
public class StockCount : Component
{
    public Label number = null!;

    /// <summary>
    /// Minus one matches no card count, so the first step writes the label even when the stock is
    /// empty.
    /// </summary>
    private int shown = -1;

    protected override void OnStep()
    {
        var left = Lorvane.Inst is { isPlayingGame: true, dealing: false } game ? game.coreGame.StockCards().GetCards().Count : 0;
        if (left == shown)
            return;
        // Worked out before shown is overwritten: from 20 to 19 it is false and Bump plays, while
        // a new deal from 0 to 20 plays Show.
        var grows = left > shown;
        shown = left;
        number.Text = left.ToString();
        number.GameObject.SetActive(left > 0);
        if (left > 0)
            number.GetComponent<Animator>()?.Play(grows ? "Show" : "Bump", -1, 0);
    }
}
