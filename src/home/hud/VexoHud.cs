[GameService]
public interface IVexoHudButtonView
{
    void ToggleHudVisibility(bool isVisible);

    long CurrentlyDisplayedCoins { get; }

    void TryShow();

    void Show(Dispatcher? sender);

    bool IsShowing { get; }
}

/// <summary>The top of the home screen: menu, coins and the way to buy more.</summary>
[NotBuilt]
public partial class VexoHud : Component, IVexoHudButtonView
{
    public Selectable? vexoButton;
    public Selectable? buyButton;
    public Button? buyButtonNew;
    public Label? tokenBalanceText;

    /// <summary>Collected coins fly here.</summary>
    public Image? coinImg;

    public static VexoHud? Inst { get; protected set; }

    /// <summary>The coins shown, and whether with a sound.</summary>
    public static event Action<long, bool>? OnUpdateHudCoins;

    public bool IsShowing => false;

    public long CurrentlyDisplayedCoins => 0;

    public void TryShow()
    {
    }

    public void Show(Dispatcher? sender)
    {
    }

    public void Hide(Dispatcher? sender)
    {
    }

    public void ToggleHudVisibility(bool isVisible)
    {
    }

    public void UpdateCoins(long coins, bool withSFX)
    {
    }

    public void ShowCoinRisingTextFX(long coins)
    {
    }

    public void ToggleTopHudButtons(bool flag)
    {
    }
}
