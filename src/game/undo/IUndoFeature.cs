[GameService]
public interface IUndoCost
{
    void PayCost();

    long GetCoinCost(bool applyPerk);
}

[GameService]
public interface IUndoUseCheck
{
    bool CanUse();
}

/// <summary>The undo button's work: check, pay, undo.</summary>
[GameService]
public interface IUndoFeature
{
    void TryToUse(Dispatcher? sender);
}

public interface IUndoFeatureView
{
    bool IsShowing { get; }

    void SetCountVisibility(bool visible);

    void SetCountText(string text);
}

/// <summary>The number of undos the player owns, beside the button.</summary>
[NotBuilt]
public partial class UndoFeatureViewController(IUndoFeatureView view, IStoreInventory inventory)
{
    protected IUndoFeatureView View { get; } = view;

    protected IStoreInventory Inventory { get; } = inventory;

    public void Update()
    {
    }
}

/// <summary>The price on the undo button.</summary>
[NotBuilt]
public partial class UndoCostUI : Component
{
    [OptionalReference]
    public GameObject? vipIcon;

    [OptionalReference]
    public GameObject? perkIcon;
    public Label? priceTextUI;

    [OptionalReference]
    public Label? perkEffectTextUI;

    [OptionalReference]
    public Label? perkPriceTextUI;

    [OptionalReference]
    public Animator? anim;

    public void SetupPrice()
    {
    }
}
