using System.Collections;

/// <summary>The player's coins at the upper edge, on the map as in a game, and the way to buy more.</summary>
[NotBuilt("the sales, the portrait and the badges")]
public partial class VexoHud : Component, IVexoHudButtonView
{
    private const float FallSpeed = 100;

    [OptionalReference]
    public Selectable? vexoButton;
    public Selectable? buyButton;

    [OptionalReference]
    public Button? buyButtonNew;
    public Label? tokenBalanceText;

    /// <summary>Collected coins fly here.</summary>
    public Image? coinImg;

    /// <summary>Copied for each amount that is spent.</summary>
    public GameObject? coinRisingTextFX;
    public Vector3 coinRisingTextOffset;
    public Animator? animator;
    public GameObject? panel;

    private bool canClickBuyButton;
    private long lastDisplayToken = -1;

    /// <summary>The coins shown, and whether with a sound.</summary>
    public static event Action<long, bool>? OnUpdateHudCoins;

    public static VexoHud? Inst { get; protected set; }

    public bool IsShowing => panel.Exists() && panel.ActiveSelf && animator.Exists() && animator.StateOn().Name is "show" or "showWithoutBuy";

    public long CurrentlyDisplayedCoins => lastDisplayToken;

    public void TryShow()
    {
        if (!IsShowing)
            Show(null);
    }

    public void Show(Dispatcher? sender) => UpdateMgr.Inst.StartSequence(GameObject, DoShow());

    public void Hide(Dispatcher? sender)
    {
        if (!panel.Exists() || !panel.ActiveSelf || !animator.Exists() || animator.IsInTransition() || animator.StateOn().Is("hide"))
            return;
        SetButtons(false);
        animator.Play("hide");
    }

    public void ToggleHudVisibility(bool isVisible)
    {
        if (this.Exists())
            GameObject.SetActive(isVisible);
    }

    public void UpdateCoins(long coins, bool withSFX)
    {
        if (coins == lastDisplayToken)
            return;
        lastDisplayToken = coins;
        tokenBalanceText.OrNull()?.Text = $"{coins:n0}";
        OnUpdateHudCoins?.Invoke(coins, withSFX);
    }

    /// <summary>Shows what was spent; a gain flies in by itself.</summary>
    public void ShowCoinRisingTextFX(long coins)
    {
        if (coins < 0 && coinRisingTextFX.Exists() && tokenBalanceText.Exists())
            UpdateMgr.Inst.StartSequence(Rise($"{coins:n0}"));
    }

    public void ToggleTopHudButtons(bool flag)
    {
        foreach (var button in (Selectable?[])[vexoButton, buyButton, buyButtonNew])
            button.OrNull()?.Enabled = flag;
        canClickBuyButton = flag;
    }

    public void OnClickBuyButton()
    {
        if (canClickBuyButton && LorvaneFtueSequenceController.Inst.OrNull()?.IsVisible != true)
            CoinsPurchaseUI.Inst.ShowStore("hud");
    }

    public void OnClickVexoBtn() => Services.Of<IVexoMenuService>().SpawnVexoMenu(null, default);

    protected override void OnCreated()
    {
        if (!Inst.Exists())
        {
            Inst = this;
            return;
        }
        Destroy(this);
        HOKU.Error("Duplicated Vexo Hud Singleton", HOKU.Topic.HUD);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoShow()
    {
        yield return null;
        try
        {
            SetButtons(true);
            canClickBuyButton = true;
            UpdateCoins(PlayerData.GetPlayerData().GetCoins(), true);
            panel!.SetActive(true);
            if (Services.Of<IGameStateMachine>().GetState() is GameStateMachine.State.AnimalSanctuary or GameStateMachine.State.AnimalHabitat)
                animator!.Play("showWithoutBuy");
            else if (!animator!.StateOn().Is("show"))
                animator.Play("show");
        }
        catch (Exception e)
        {
            HOKU.Error("VexoHud.Show() - exception thrown", HOKU.Topic.HUD, e);
        }
    }

    private void SetButtons(bool isOn)
    {
        vexoButton.OrNull()?.Interactable = isOn;
        buyButton.OrNull()?.Interactable = isOn;
    }

    private IEnumerator Rise(string text)
    {
        var place = tokenBalanceText!.Transform;
        var copy = Instantiate(coinRisingTextFX!, place.Parent!);
        copy.GetComponentInChildren<Label>(true)?.Text = text;
        copy.Transform.LocalScale = place.LocalScale;
        var start = place.LocalPosition + coinRisingTextOffset;
        copy.SetActive(true);
        for (var time = 0f; time < 1 && copy.Exists(); time += Clock.Delta)
        {
            copy.Transform.LocalPosition = start + new Vector3(0, FallSpeed * time, 0);
            yield return null;
        }
        Destroy(copy);
    }
}
