/// <summary>The store's own sheet: what one gets, what it costs, and what is in the purse.</summary>
public class StoreSheet : UIBaseModalDialogController
{
    public Label? goods;
    public Label? price;
    public Label? purse;

    private Action<bool>? answer;

    public static StoreSheet? Inst { get; private set; }

    /// <summary>The player has still to answer.</summary>
    public static bool IsAsking => Inst.OrNull()?.answer != null;

    public override DialogType ModalDialogType => DialogType.USER_INITIATED_ALERT;

    public static void Ask(StoreProduct product, int purseCents, Action<bool> answer) => PrefabInstance.UseType<StoreSheet>(static () => Inst.Exists(), () =>
    {
        if (Inst.Exists())
            Inst.Show(product, purseCents, answer);
        else
            answer(false);
    }, true, true);

    public void OnClickBuy() => Answer(true);

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }

    /// <summary>A phone's store hears the back button by itself, also while the game waits for it and is deaf.</summary>
    protected override void OnStep()
    {
        if (IsAlreadyIdle && Input.KeyDown(Key.Escape))
            Hide();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst == this)
            Inst = null;
        // However the sheet goes, the store hears of it.
        answer?.Invoke(false);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        Take()?.Invoke(false);
    }

    private static string Dollars(int cents) => $"${cents / 100}.{cents % 100:00}";

    private void Show(StoreProduct product, int purseCents, Action<bool> answer)
    {
        this.answer = answer;
        goods?.Text = new ProductHandle(product).DisplayName;
        price?.Text = Dollars((int)(product.LocalizedPrice * 100));
        purse?.Text = Dollars(purseCents);
        Show();
    }

    private Action<bool>? Take()
    {
        var taken = answer;
        answer = null;
        return taken;
    }

    private void Answer(bool isBought)
    {
        var taken = Take();
        Hide();
        taken?.Invoke(isBought);
    }
}
