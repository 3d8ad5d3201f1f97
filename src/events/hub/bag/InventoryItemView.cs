using System.Collections;
using System.Globalization;

public interface IInventoryItemView : IMonobehaviorView
{
    void Init(InventoryItemCfg cfg);

    void Refresh();

    /// <summary>The number changes half-way through the effect.</summary>
    void RefreshWithFx();

    Transform Place { get; }

    InventoryItemCfg? Cfg { get; }
}

public class InventoryItemView : MonobehaviorView, IInventoryItemView
{
    public Label? text;
    public Image? image;
    public Animator? animator;

    public Transform Place => Transform;

    public InventoryItemCfg? Cfg { get; private set; }

    public void Init(InventoryItemCfg cfg) => Cfg = cfg;

    public void Refresh()
    {
        image.OrNull()?.Sprite = Cfg!.sprite;
        text.OrNull()?.Text = StoreInventory.Inst.GetInventoryCount(Cfg!.itemType.rewardType, $"{Cfg.itemType.boosterType}").ToString(CultureInfo.InvariantCulture);
    }

    public void RefreshWithFx()
    {
        animator.OrNull()?.Play("inventory_listItem_reward");
        UpdateMgr.Inst.StartSequence(GameObject, RefreshLater());
    }

    protected override void RegisterController()
    {
    }

    private IEnumerator RefreshLater()
    {
        yield return 0.5f;
        Refresh();
    }
}
