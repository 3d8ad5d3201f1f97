using System.Collections;

/// <summary>The club's chat: a button at the edge that opens messages, news and notes.</summary>
[CanUnloadPrefabInstance]
public class ChatV21MainView : MonobehaviorView
{
    private const string ShowState = "Show", IdleState = "Idle", HideState = "Hide", ExitState = "Exit";

    /// <summary>Just above the home screen's buttons, and in the club's village above that.</summary>
    private const int OrderOnMap = 6, OrderInClub = 12;

    public Label[] clubName = [];
    public Image[] clubIcon = [];
    public Animator? animator;

    /// <summary>Everything.</summary>
    public GameObject? panel;

    /// <summary>What the button opens.</summary>
    public GameObject? screen;
    public ChatV21ClubChatView? chatView;
    public ChatV2ClubActivityView? activityView;
    public ChatV2NotificationView? notificationView;
    public InputField? inputField;
    public BetterButton? chatTrayBtn;
    public GameObject? trayBtnObj;

    private CoroutineHandle? _viewTick;

    public static ChatV21MainView? Inst => Sole<ChatV21MainView>.Inst;

    public ChatV2MainController? Controller { get; private set; }

    /// <summary>Once a second, while the button or the chat shows.</summary>
    public Action? OnViewTick { get; set; }

    public bool IsShowing => screen is { ActiveInHierarchy: true }
        && (AnimatorHelper.IsAnimationStatePlaying(animator, ShowState) || AnimatorHelper.IsAnimationStatePlaying(animator, IdleState));

    public static void LoadAndCall(Action<ChatV21MainView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ChatV21MainView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the button at the edge.</summary>
    public void OnClickOpen()
    {
        if (IsShowing || Controller == null)
            return;
        notificationView!.Hide();
        SetOpen(true);
        AnimatorHelper.PlayAnimation(animator, ShowState);
        Controller.OnClickOpen();
    }

    /// <summary>Wired to the button in the corner.</summary>
    public void OnClickClose()
    {
        if (!IsShowing)
            return;
        AnimatorHelper.PlayAnimation(animator, HideState);
        UpdateMgr.Inst.StartSequence(GameObject, DoClose());
    }

    /// <summary>Wired to the button beside the text.</summary>
    public void OnClickSend() => OnSubmitChat(inputField!.Text);

    /// <summary>The next message can be typed at once.</summary>
    public void OnSubmitChat(string text)
    {
        Controller!.OnSubmitChat(text);
        inputField!.Text = "";
        inputField.Activate();
    }

    public void SetActiveView(bool active)
    {
        GetComponent<Canvas>()!.SortingOrder = ClubMainScreenController.IsShowing ? OrderInClub : OrderOnMap;
        panel!.SetActive(active);
    }

    public void SetClub(ClubModel club)
    {
        foreach (var label in clubName)
            label.Text = club.name;
        foreach (var icon in clubIcon)
            icon.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
    }

    /// <summary>What comes while the chat is open is seen.</summary>
    public void OnReceivedNewMsg(IReadOnlyList<ChatV2MessageSlotModel>? newMsgs)
    {
        if (newMsgs != null && !screen!.ActiveSelf)
            notificationView!.OnReceivedNewMsg(newMsgs);
    }

    public void ToggleChatTrayButtonInteractable(bool isInteractable) => chatTrayBtn!.Interactable = isInteractable;

    public void StartViewTick() => UpdateMgr.Inst.StartSequence(ref _viewTick, GameObject, DoTick());

    /// <summary>Takes the chat away, also while it is open.</summary>
    public void ResetUI()
    {
        if (screen!.ActiveSelf)
            FinishClose();
        panel!.SetActive(false);
        _viewTick?.Stop();
    }

    public void Unload() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated()
    {
        if (!Sole<ChatV21MainView>.Claim(this))
            return;
        GetComponent<Canvas>()!.WorldCamera = Camera.Main;
        inputField!.Submitted += OnSubmitChat;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Sole<ChatV21MainView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void RegisterController()
    {
        Controller = new ChatV2MainController(Services.Of<IChatV2CfgDBWrapper>(), Services.Of<IPlayerDataService>(), Locator.Inst.GetRequiredService<ChatV2Manager>(),
            ClubsOperationManager.Inst, Services.Of<IHardwareEventUtils>(), Services.Of<IChatV2Analytics>(), Locator.Inst.GetRequiredService<ITimeUtils>());
        Controller.RegisterView(this);
    }

    private void SetOpen(bool isOpen)
    {
        screen!.SetActive(isOpen);
        trayBtnObj!.SetActive(!isOpen);
        (chatView!.IsVisible, activityView!.IsVisible) = (isOpen, isOpen);
    }

    private IEnumerator DoClose()
    {
        while (!AnimatorHelper.IsAnimationStatePlaying(animator, ExitState))
            yield return null;
        if (screen!.ActiveSelf)
            FinishClose();
    }

    private void FinishClose()
    {
        Controller!.OnClickClose();
        SetOpen(false);
    }

    private IEnumerator DoTick()
    {
        while (true)
        {
            OnViewTick?.Invoke();
            yield return 1.0f;
        }
    }
}
