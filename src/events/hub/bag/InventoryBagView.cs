using System.Collections;

public interface IInventoryBagView : IMonobehaviorView
{
    event Action? ViewClicked;

    void ExpandBag();

    void CollapseBag();

    void CreateItems(InventoryItemCfg[] cfgs);

    void RefreshItems();

    void RefreshItemWithFx(IInventoryItemView itemView);

    /// <summary>Lets an effect fly to its goods' place. Without one nothing flies.</summary>
    void PlayRewardFlyFx(InventoryItemType itemType, GameObject? rewardFx, Vector3 originPos);

    void CleanUpRewardFlyFx();

    IInventoryItemView? GetListItemViewByCfg(InventoryItemType itemType);

    Transform GetCoinIconTransform();

    InventoryBagController? Controller { get; }
}

/// <summary>What the player has in store, folded up until he wants to see it or something flies there.</summary>
public class InventoryBagView : MonobehaviorView, IInventoryBagView
{
    private const float NarrowWindow = 1.5f;
    private const float NarrowScale = 0.87f;
    private const float NewsSeconds = 4;

    public Animator? animator;
    public GameObject? itemTemplate;
    public Transform? root;
    public Transform? content;

    [OptionalReference]
    public Transform? coinTrans;

    /// <summary>Names what has just come, for a small picture may tell nothing.</summary>
    [OptionalReference]
    public Label? newsText;

    private readonly List<IInventoryItemView> _items = [];
    private readonly List<GameObject> _rewardFlyFxEffects = [];

    public event Action? ViewClicked;

    public event Action? ViewCollapsed;

    public event Action? ViewExpanded;

    public InventoryBagController? Controller { get; private set; }

    public void OnClicked()
    {
        newsText.OrNull()?.Text = "";
        ViewClicked?.Invoke();
    }

    public void ExpandBag()
    {
        ViewExpanded?.Invoke();
        animator.OrNull()?.Play("events_inventory_open");
    }

    public void CollapseBag()
    {
        ViewCollapsed?.Invoke();
        animator.OrNull()?.Play("events_inventory_close");
    }

    public void CreateItems(InventoryItemCfg[] cfgs)
    {
        foreach (var cfg in cfgs)
        {
            var item = Instantiate(itemTemplate!, content!).GetComponent<InventoryItemView>()!;
            item.GameObject.SetActive(true);
            _items.Add(item);
            item.Init(cfg);
            item.Refresh();
        }
    }

    public void RefreshItems() => _items.ForEach(static item => item.Refresh());

    public void RefreshItemWithFx(IInventoryItemView itemView) => itemView.RefreshWithFx();

    public void PlayRewardFlyFx(InventoryItemType itemType, GameObject? rewardFx, Vector3 originPos)
    {
        if (!rewardFx.Exists() || GetListItemViewByCfg(itemType) is not { } target)
            return;
        UpdateMgr.Inst.StartSequence(
            ShowNews(new RewardItem { rewardType = itemType.rewardType, rewardSubtype = $"{itemType.boosterType}", amount = 1 }.GetLocalizedName()));
        var effect = Instantiate(rewardFx, Transform);
        effect.Transform.Position = originPos;
        effect.SetActive(true);
        _rewardFlyFxEffects.Add(effect);
        UpdateMgr.Inst.StartSequence(Fly(effect, target));
    }

    public void CleanUpRewardFlyFx()
    {
        foreach (var effect in _rewardFlyFxEffects)
            Destroy(effect.OrNull());
        _rewardFlyFxEffects.Clear();
    }

    public IInventoryItemView? GetListItemViewByCfg(InventoryItemType itemType) => _items.Find(item =>
        item.Cfg!.itemType.rewardType == itemType.rewardType && item.Cfg.itemType.boosterType == itemType.boosterType);

    public Transform GetCoinIconTransform() => coinTrans.OrNull() ?? Transform;

    protected override void RegisterController()
    {
        Controller = new InventoryBagController(InventoryCfgDb.Inst!, StoreInventory.Inst, Locator.Inst.GetRequiredService<IEventHubMessenger>());
        Controller.RegisterView(this);
    }

    protected override void OnFirstStep() =>
        root.OrNull()?.LocalScale = Camera.Aspect > NarrowWindow ? Vector3.one : new Vector3(NarrowScale, NarrowScale, NarrowScale);

    private IEnumerator ShowNews(string news)
    {
        newsText.OrNull()?.Text = news;
        yield return NewsSeconds;
        if (newsText.Exists() && newsText.Text == news)
            newsText.Text = "";
    }

    /// <summary>First it gathers speed, then it jumps close, and comes in evenly.</summary>
    private IEnumerator Fly(GameObject effect, IInventoryItemView target)
    {
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (this.Exists() && target.Exists())
                RefreshItemWithFx(target);
        });
        Controller?.ExpandInventory();
        yield return 0.5f;
        if (!effect.Exists() || !target.Exists())
            yield break;
        var flight = effect.Transform;
        var start = flight.Position;
        var middle = (start + target.Place.Position) / 2;
        var late = (middle + target.Place.Position) / 2;
        var (time, frames) = (0f, 0);
        while (effect.Exists() && time < 1)
        {
            time += Clock.Delta / 0.4f * frames++;
            flight.Position = Vector3.Lerp(start, middle, MathUtil.Clamp01(time));
            yield return null;
        }
        if (effect.Exists())
            flight.Position = late;
        yield return null;
        for (time = 0; effect.Exists() && target.Exists() && time < 1;)
        {
            time += Clock.Delta / 0.2f;
            flight.Position = Vector3.Lerp(late, target.Place.Position, MathUtil.Clamp01(time));
            yield return null;
        }
        if (effect.Exists())
            Destroy(effect, 2);
    }
}
