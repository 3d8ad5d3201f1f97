/*
 * Shows the fruit won in a game and sends it flying into the cooler before the player returns to
 * the bar. ShowResultsView makes one icon per type from the controller's tally. The button and
 * Leave both start the collecting sequence, which launches the icons one after another, closes the
 * cooler and hides the results. Hide then clears the tally, so nothing may read it after that.
 */
using System.Collections;
using System.Globalization;

/// <summary>The fruit of a game flies into the cooler, and then it is back to the bar.</summary>
[CanUnloadPrefabInstance]
public class MokuBarResultsView : SpecialGamesResultBaseView
{
    private const int MAX_FRUITS_TO_DISPLAY_PER_ROW = 7;
    /// <summary>
    /// Height of the flight's arc at its midpoint, in the local units of the icon's parent.
    /// </summary>
    private const float RESULTS_FRUIT_COLLECT_ANIM_Y_MOD = 200;
    private const float FRUIT_COLLECT_ANIM_DELAY = 0.1f;
    private const float CLOSE_COOLER_LID_ANIM_DELAY = 1;

    public GameObject? fruitIcon;
    public RectTransform? topContentRow;
    public RectTransform? bottomContentRow;
    public GameObject? coolerLocator;
    public Animator? coolerAnimator;
    public Animator? zuvAnimator;
    public Label? resultText;

    /// <summary>
    /// Kept in the order shown, which is also the order in which they take off.
    /// </summary>
    private readonly List<GameObject> fruitObjInstances = [];
    private readonly ClickLock collecting = new();

    public static MokuBarResultsView? Inst => Sole<MokuBarResultsView>.Inst;

    private static IMokuBarResultsController Results => Services.Of<IMokuBarResultsController>();

    public override void RegisterView()
    {
        _controller = Results;
        _controller.RegisterView(this);
    }

    public override void UnRegisterView()
    {
        _controller?.UnRegisterView();
        UnloadPrefabInstance();
    }

    public override void ShowResultsView(bool wonGame, bool timerExpired)
    {
        base.ShowResultsView(wonGame, timerExpired);
        foreach (var fruit in Results.GetUncoveredFruitIconDataMap().Values)
        {
            // The icon about to be made is counted too, so the top row takes six, not seven: with
            // 5 present, 6 < 7 goes on top; with 6 present, 7 < 7 fails and the icon goes below.
            var icon = Instantiate(fruitIcon!, fruitObjInstances.Count + 1 < MAX_FRUITS_TO_DISPLAY_PER_ROW ? topContentRow : bottomContentRow);
            icon.GetComponent<MokuBarInfoInventoryItem>()!.InitializeItem(fruit.imageUrl, fruit.count.ToString(CultureInfo.InvariantCulture));
            fruitObjInstances.Add(icon);
        }
    }

    /// <summary>Wired to the button.</summary>
    public void AnimateCollectedFruitsIntoCooler()
    {
        // The lock is shared by the button and Leave, since both come through here.
        collecting.Run(GameObject, DoCollect());

        IEnumerator DoCollect()
        {
            // Hidden first, so the button can't be pressed again during the flight.
            exitBtn!.SetActive(false);
            foreach (var icon in fruitObjInstances)
            {
                // Each flight is its own sequence, so the loop waits only 0.1 seconds between
                // starts and the flights overlap. With five icons they start at 0, 0.1, 0.2, 0.3
                // and 0.4 seconds.
                UpdateMgr.Inst.StartSequence(icon, DoFly(icon.Transform));
                yield return FRUIT_COLLECT_ANIM_DELAY;
            }
            // The last icon needs this time to land before the lid closes. With no fruit there is
            // nothing to wait for.
            if (fruitObjInstances.Count > 0)
                yield return CLOSE_COOLER_LID_ANIM_DELAY;
            coolerAnimator!.Play("Hide");
            HideResultsView();
        }
    }

    public override void Hide()
    {
        base.Hide();
        // Left until now because the icons, the title and the button text are all taken from the
        // tally.
        Results.ClearUncoveredFruitCardsMap();
        Services.Of<IMokuBarAnalytics>().MainUIShow(MokuBarAnalytics.SOURCE_PROGRESS);
    }

    protected override void Leave() => AnimateCollectedFruitsIntoCooler();

    protected override void SetShowAnimCfg(bool wonGame, bool timerExpired)
    {
        // An empty catch outranks the outcome: a game that was won with no fruit still says so,
        // and the guide looks afraid. After that, winning comes before running out of time.
        var isEmpty = Results.NoFruitsCollected();
        resultText!.Text = Text.Inst.TranslateIfContains(isEmpty ? "moku_bar_no_fruit" : wonGame ? "moku_bar_all_fruit" : timerExpired ? "moku_bar_time_up" : "moku_bar_fruit");
        exitBtn?.GetComponentInChildren<LocalizeTextMeshProText>(true)?.ChangeTextBasedUponLocalizationKey(isEmpty ? "tip_next" : "moku_bar_collect");
        zuvAnimator!.Play(isEmpty ? "Afraid" : "Cheer");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<MokuBarResultsView>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        Sole<MokuBarResultsView>.Leave(this);
        base.OnDestroyed();
    }

    private IEnumerator DoFly(Transform icon)
    {
        var (from, size) = (icon.LocalPosition, icon.LocalScale);
        // The cooler's position is turned into the space of the icon's own parent, because the
        // icon is moved by LocalPosition and the two rows are different parents.
        var to = icon.Parent!.InverseTransformPoint(coolerLocator!.Transform.Position);
        // One flight lasts until the summed frame times reach 1. At t = 0.5 the icon is halfway
        // along, raised by the full 200, and its scale is midway between its own and 0.5.
        for (var t = 0f; t < 1; t += Clock.Delta)
        {
            icon.LocalPosition = from + (to - from) * t + new Vector3(0, RESULTS_FRUIT_COLLECT_ANIM_Y_MOD * MathF.Sin(MathF.PI * t), 0);
            icon.LocalScale = size + (new Vector3(0.5f, 0.5f, 1) - size) * t;
            yield return null;
        }
        // The loop stops short of t = 1, so the icon would stay visible at about half size; zero
        // scale hides it.
        icon.LocalScale = Vector3.zero;
    }
}

/// <summary>A fruit with how much of it.</summary>
public class MokuBarInfoInventoryItem : Component
{
    public UrlToUIImage? itemImageUrl;
    public Label? itemCountText;

    [OptionalReference]
    public GameObject? checkMarkObj;

    public void InitializeItem(string url, string countText)
    {
        // An item without an image still gets its count text, and the other way round.
        if (itemImageUrl.Exists())
        {
            itemImageUrl.url = url;
            itemImageUrl.DownloadImage();
        }
        itemCountText.OrNull()?.Text = countText;
    }

    public void ToggleCheckMarkObj(bool isOn) => checkMarkObj.OrNull()?.SetActive(isOn);
}
