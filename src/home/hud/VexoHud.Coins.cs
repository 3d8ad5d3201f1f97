using System.Collections;

/// <summary>The coin counter. Who changes the coins makes it count up or down.</summary>
public partial class VexoHud
{
    private const float RisingTime = 1;

    private static readonly Vector3 Rise = new(0, 100);

    public Label? tokenBalanceText;

    /// <summary>Collected coins fly here.</summary>
    public Image? coinImg;

    /// <summary>The template of the amount that rises when coins are spent.</summary>
    [OptionalReference]
    public PerkRisingTextFX? coinRisingTextFX;
    public Vector3 coinRisingTextOffset;

    /// <summary>They show where coins come from that the player has already, and what the purse held before.</summary>
    private static readonly List<(Component Show, long Before)> shows = [];

    private long lastDisplayToken = -1;

    /// <summary>The coins shown, and whether with a sound.</summary>
    public static event Action<long, bool>? OnUpdateHudCoins;

    public long CurrentlyDisplayedCoins => lastDisplayToken;

    /// <summary>The counter stays as it was until the show lets its coins fly, or is gone.</summary>
    public static void WaitFor(Component show, long coinsBefore) => shows.Add((show, coinsBefore));

    public static void CountFor(Component show) => shows.RemoveAll(one => one.Show == show);

    public void UpdateCoins(long coins, bool withSFX)
    {
        shows.RemoveAll(static one => !one.Show.Exists());
        coins = shows.Aggregate(coins, static (shown, one) => Math.Min(shown, one.Before));
        if (coins == lastDisplayToken)
            return;
        lastDisplayToken = coins;
        var text = coins.Grouped();
        InlinePicText.DrawLocalizedText(tokenBalanceText, text);
        OnUpdateHudCoins?.Invoke(coins, withSFX);
        if (TreasureShrineUIController.Inst.OrNull()?.tsMachine.OrNull() is { isDropping: false } machine)
            machine.SetCoinMeterText(text);
    }

    /// <param name="coins">What was spent, below 0; nothing rises for other amounts.</param>
    public void ShowCoinRisingTextFX(long coins) => UpdateMgr.Inst.StartSequence(DoShowCoinRisingTextFX(coins));

    private IEnumerator DoShowCoinRisingTextFX(long coins)
    {
        if (!coinRisingTextFX.Exists() || !tokenBalanceText.Exists() || coins >= 0)
            yield break;
        var counter = tokenBalanceText.Transform;
        var rising = Instantiate(coinRisingTextFX, counter.Parent);
        rising.textField.OrNull()?.Text = coins.Grouped();
        rising.Transform.LocalPosition = counter.LocalPosition;
        rising.Transform.LocalScale = counter.LocalScale;
        rising.GameObject.SetActive(true);
        var start = rising.Transform.LocalPosition + coinRisingTextOffset;
        // A counter that leaves doesn't take the amount along over the edge.
        for (var elapsed = 0f; elapsed < RisingTime && rising.Exists() && IsShowing; elapsed += Clock.Delta)
        {
            rising.Transform.LocalPosition = Vector3.Lerp(start, start + Rise, elapsed);
            yield return null;
        }
        if (rising.Exists())
            Destroy(rising.GameObject);
    }
}
