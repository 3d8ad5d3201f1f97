using System.Collections;

/// <summary>The club's chat in any of its forms: a button at the edge, and what it opens. Only one of them stands at a time.</summary>
[CanUnloadPrefabInstance]
public abstract class ClubChatScreen : MonobehaviorView
{
    private const string ShowState = "Show", IdleState = "Idle", HideState = "Hide", ExitState = "Exit";

    /// <summary>On the map it lies just above the buttons and below what opens there, anywhere else above the screen.</summary>
    private const int OrderOnMap = 6, OrderOnScreen = 12;

    public Label[] clubName = [];
    public Image[] clubIcon = [];
    public Animator? animator;

    /// <summary>Everything.</summary>
    public GameObject? panel;

    /// <summary>What the button opens.</summary>
    public GameObject? screen;
    public InputField? inputField;
    public BetterButton? chatTrayBtn;
    public GameObject? trayBtnObj;

    private CoroutineHandle? ticking;

    public static ClubChatScreen? Inst => Sole<ClubChatScreen>.Inst;

    public bool IsShowing => screen is { ActiveInHierarchy: true }
        && (AnimatorHelper.IsAnimationStatePlaying(animator, ShowState) || AnimatorHelper.IsAnimationStatePlaying(animator, IdleState));

    private static bool IsOnMap => Services.Of<IHUDStateMachine>().CurrentState() is nameof(GameStateMachine.State.Island) or nameof(GameStateMachine.State.EndOfWorldMain);

    /// <summary>Shows the button if the player is in a club.</summary>
    public abstract void TryShowChatTray();

    /// <summary>Wired to the button at the edge.</summary>
    public void OnClickOpen()
    {
        if (IsShowing || !IsRegistered)
            return;
        SetOpen(true);
        AnimatorHelper.PlayAnimation(animator, ShowState);
        Opened();
    }

    /// <summary>Wired to the button in the corner.</summary>
    public void OnClickClose()
    {
        if (!IsShowing)
            return;
        AnimatorHelper.PlayAnimation(animator, HideState);
        UpdateMgr.Inst.StartSequence(GameObject, DoClose());
    }

    /// <summary>For the back button.</summary>
    public void Leave() => WayOff.Take(OnClickClose);

    /// <summary>Wired to the button beside the text.</summary>
    public void OnClickSend() => OnSubmitChat(inputField!.Text);

    /// <summary>The next message can be typed at once.</summary>
    public void OnSubmitChat(string text)
    {
        inputField!.Text = "";
        Send(text);
        inputField.Activate();
    }

    /// <summary>What didn't arrive can be sent again, unless the player writes something else by now.</summary>
    public void GiveBack(string text)
    {
        if (inputField!.Text == "")
            inputField.Text = text;
    }

    public void ShowClub(ClubModel club)
    {
        foreach (var label in clubName)
            label.Text = club.name;
        foreach (var icon in clubIcon)
            icon.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        GetComponent<Canvas>()!.SortingOrder = IsOnMap ? OrderOnMap : OrderOnScreen;
        panel!.SetActive(true);
        UpdateMgr.Inst.StartSequence(ref ticking, GameObject, DoTick());
    }

    public void ToggleChatTrayButtonInteractable(bool isInteractable) => chatTrayBtn!.Interactable = isInteractable;

    /// <summary>Takes the chat away, also while it is open.</summary>
    public void ResetUI()
    {
        if (screen!.ActiveSelf)
            FinishClose();
        panel!.SetActive(false);
        ticking?.Stop();
    }

    public void Unload() => PrefabInstance.UnloadInstance(this);

    protected abstract void Opened();

    protected abstract void Closed();

    protected abstract void Send(string text);

    /// <summary>Once a second, while the button or the chat shows.</summary>
    protected abstract void Tick();

    protected override void OnCreated()
    {
        if (!Sole<ClubChatScreen>.Claim(this))
            return;
        GetComponent<Canvas>()!.WorldCamera = Camera.Main;
        inputField!.Submitted += OnSubmitChat;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        Sole<ClubChatScreen>.Leave(this);
        base.OnDestroyed();
    }

    protected virtual void SetOpen(bool isOpen)
    {
        screen!.SetActive(isOpen);
        trayBtnObj!.SetActive(!isOpen);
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
        Closed();
        SetOpen(false);
    }

    private IEnumerator DoTick()
    {
        while (true)
        {
            Tick();
            yield return 1.0f;
        }
    }
}
