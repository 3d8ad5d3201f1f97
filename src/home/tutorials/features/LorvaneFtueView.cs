using System.Collections;
using static LorvaneFtueCfgDB;

/// <summary>
/// The dialog in which a guide explains a feature: a character beside a bubble, and what points at the thing that is meant. It shows one entry
/// at a time, or a plain message.
/// </summary>
public partial class LorvaneFtueView : UIBaseController
{
    // The two layouts, and the parts that they share.
    public BetterButton button = null!;
    public Label dialogTextUI = null!;
    public GameObject dialogV1GO = null!;

    [OptionalReference]
    public BetterButton? buttonDialogV2;

    [OptionalReference]
    public Label? dialogV2Text;

    [OptionalReference]
    public GameObject? dialogV2GO;

    /// <summary>Holds the places that entries name.</summary>
    public GameObject locatorRootGO = null!;

    /// <summary>What moves there.</summary>
    public GameObject rootGO = null!;

    /// <summary>In milliseconds.</summary>
    public float moveSpeed = 250;

    [OptionalReference]
    public GameObject? moreDialogSymbolGO;

    [OptionalReference]
    public GameObject? fingerSymbolGO;

    [OptionalReference]
    public GameObject? tapToContinueGO;

    [OptionalReference]
    public GameObject? speechBubblePointerGO;

    [OptionalReference]
    public GameObject? fingerLeftGO;

    [OptionalReference]
    public GameObject? fingerRightGO;

    [OptionalReference]
    public GameObject? zivoGO;

    [OptionalReference]
    public GameObject? zovivGO;

    [OptionalReference]
    public GameObject? zoviv2DGO;

    [OptionalReference]
    public GameObject? mokuGO;

    [OptionalReference]
    public GameObject? mokuIconGO;

    [OptionalReference]
    public GameObject? miniMokuLeftGO;

    [OptionalReference]
    public GameObject? miniMokuRightGO;

    [OptionalReference]
    public Animator? miniMokuLeftAnim;

    [OptionalReference]
    public Animator? miniMokuRightAnim;

    [OptionalReference]
    public GameObject? dialogV2PointerLeftGO;

    [OptionalReference]
    public GameObject? dialogV2PointerRightGO;

    /// <summary>Keeps touches from what lies below.</summary>
    public Image bgImg = null!;
    public GameObject darkenBgGO = null!;

    /// <summary>The entry that is shown, or null for a plain message.</summary>
    [NotStored]
    public LorvaneFtueCfg? cfg;

    [NotStored]
    public Action<LorvaneFtueCfg, object?>? clickHandler;

    private readonly List<object> allowingAlerts = [];
    private LorvaneFtueController? ftueController;
    private IHardwareEventUtils? hardwareEventUtils;
    private GameObject? caller;
    private string message = "";
    private string location = "";
    private string cachedBackButtonContext = "";
    private object? extraData;
    private int sortLayerValue;
    private int ownOrder;
    private CoroutineHandle? clickCoro;

    public static LorvaneFtueView? Inst => Sole<LorvaneFtueView>.Inst;

    /// <summary>Other dialogs have to wait while an entry shows and nobody lets alerts through.</summary>
    public bool ShouldBlockGenericDialog => allowingAlerts.Count == 0 && IsShowing() && cfg != null;

    /// <summary>He waits until it has gone, and nothing points or is dark before he speaks.</summary>
    private static bool IsBehindDialog => !IsShowing() && PopoutDialogMgr.Inst is { HasDialogToShow: true } dialogs && dialogs.Exists();

    /// <summary>Whether he only advises, so that everything below can be touched.</summary>
    public static bool IsAdvising => IsShowing() && Inst!.cfg is { blockClick: BLOCK_CLICK.NO };

    public static void LoadAndCall(Action<LorvaneFtueView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<LorvaneFtueView>.Use(action, callOnFailure, activityIndicator);

    public static bool IsShowing() => Inst is { } view && view.Exists()
        && Array.Exists([view.panel, view.zivoGO, view.mokuGO, view.zovivGO, view.zoviv2DGO],
            static part => part.Exists() && part.ActiveInHierarchy);

    /// <summary>A table that was covered takes touches again a moment later.</summary>
    public static IEnumerator WaitUntilGone()
    {
        while (IsShowing())
            yield return null;
        yield return 0.1f;
    }

    public void ShowWithCfg(LorvaneFtueCfg cfg, Action<LorvaneFtueCfg, object?>? clickHandler, GameObject? caller, string location)
    {
        ResumeBackButton_Ftue();
        if (this.cfg?.id != cfg.id)
        {
            StopShowWithCfg();
            (this.cfg, this.clickHandler, this.caller, this.location, message, extraData) = (cfg, clickHandler, caller, location, "", null);
            if (!IsBehindDialog)
                Begin(cfg);
        }
        Show();
        BatteryOptimizer.WakeUp(5);
    }

    public void ShowWithString(string content, string contentId)
    {
        ResumeBackButton_Ftue();
        StopShowWithCfg();
        (message, clickHandler, cfg, caller, extraData, location) = (content, null, null, null, null, "");
        PrepareMessage();
        Show();
        PauseBackButton(contentId);
    }

    public void FinishShow()
    {
        StopShowWithCfg();
        FinishShowForCfg(cfg);
    }

    public void FinishShowForCfg(LorvaneFtueCfg? shown)
    {
        if (shown != null)
            ftueController?.Finish(shown);
    }

    /// <summary>Takes back all that points.</summary>
    public void StopShowWithCfg()
    {
        if (cfg == null)
            return;
        HidePointers();
        if (cfg.needHighlight)
            Highlighter.Inst.OrNull()?.FinishHighlight();
        if (IsStillFillingInText)
            DrawLocalizedText(cfg.message, 0);
    }

    public void RetainAllowAlerts(object owner) => allowingAlerts.Add(owner);

    public void ReleaseAllowAlerts(object owner) => allowingAlerts.Remove(owner);

    public void PauseBackButton(string context)
    {
        ResumeBackButton_Ftue();
        cachedBackButtonContext = context;
        hardwareEventUtils?.PauseBackButton(context);
    }

    public void ResumeBackButton_Ftue()
    {
        if (!IsBackButtonPaused())
            return;
        hardwareEventUtils?.ResumeBackButton(cachedBackButtonContext);
        cachedBackButtonContext = "";
    }

    public bool IsBackButtonPaused() => cachedBackButtonContext.Length > 0;

    protected override void OnCreated()
    {
        if (!Sole<LorvaneFtueView>.Claim(this))
            return;
        sortLayerValue = Raycaster?.SortOrderPriority ?? int.MaxValue;
        ownOrder = MainCanvas?.SortingOrder ?? 0;
        hardwareEventUtils = Locator.Inst.GetRequiredService<IHardwareEventUtils>();
        ftueController = Locator.Inst.GetRequiredService<LorvaneFtueController>();
        ftueController.RegisterView(this);
    }

    protected override void OnDestroyed()
    {
        ResumeBackButton_Ftue();
        if (Sole<LorvaneFtueView>.Leave(this))
        {
            ftueController?.UnregisterView();
        }
        base.OnDestroyed();
    }

    protected override IEnumerator DoShow()
    {
        // Those that wait for this dialog itself are not waited for.
        if (IsBehindDialog)
        {
            while (IsBehindDialog)
                yield return null;
            if (cfg != null)
                Begin(cfg);
        }
        yield return base.DoShow();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if (cfg != null)
            PrepareEntry(cfg);
        else if (message.Length > 0)
            PrepareMessage();
        UpdateMgr.Inst.StartSequence(ref clickCoro, GameObject, WatchClicks(1));
    }

    /// <summary>What hasn't come into view yet goes without a hide.</summary>
    protected override void OnInterruptShow()
    {
        base.OnInterruptShow();
        if (panel is { ActiveSelf: true })
            return;
        Forget();
        ResumeBackButton_Ftue();
    }

    protected override void OnDidStartHide()
    {
        ReDisableInteraction();
        base.OnDidStartHide();
        Forget();
        clickCoro?.Stop();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        showCfg?.withAnimation = true;
        ResumeBackButton_Ftue();
    }

    private void Begin(LorvaneFtueCfg entry)
    {
        PlaceAmongWindows(entry);
        PrepareEntry(entry);
        if (entry.blockClick == BLOCK_CLICK.YES)
            PauseBackButton(entry.id);
    }

    /// <summary>Advice belongs to the table: what is opened over that covers it.</summary>
    private void PlaceAmongWindows(LorvaneFtueCfg entry)
    {
        if (MainCanvas is not { } canvas)
            return;
        WindowOrder.Leave(canvas);
        canvas.SortingOrder = entry.blockClick == BLOCK_CLICK.NO ? 0 : ownOrder;
        if (IsShowing())
            WindowOrder.Enter(canvas);
    }

    private void Forget()
    {
        StopShowWithCfg();
        (clickHandler, cfg) = (null, null);
    }
}
