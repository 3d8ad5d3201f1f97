using System.Collections;
using static ChatCfgDBV2;

/// <summary>Offers all reactions to a message. Any touch beside its button closes it.</summary>
public class ChatV2ReactionPopupView : Component
{
    private const float PauseBeforeClosing = 0.1f;

    public BetterButton? popupBtn;
    public GameObject? listItem;
    public GameObject? content;
    public Animator? animator;
    public ChatV2ReactionView? reactions;

    private CoroutineHandle? _hideCoro;
    private CoroutineHandle? _dismissUICoro;
    private BackButtonGuard? backButton;
    private bool _isVisible;

    /// <summary>Wired to the button with the plus.</summary>
    public void OnClickAdd()
    {
        if (_isVisible)
            CloseUI();
        else
            ShowUI();
    }

    /// <summary>Wired to each reaction.</summary>
    public void OnClickReaction(ChatV2ReactionPopupListItemView item) => reactions!.OnClickReactionIcon(item.Kind);

    public void ShowUI()
    {
        _isVisible = true;
        backButton ??= new BackButtonGuard(Services.Of<IHardwareEventUtils>(), "Chat Reactions");
        backButton.Listen(CloseUI);
        foreach (var kind in Enum.GetValues<ReactionKind>())
            Instantiate(listItem!, content!.Transform).GetComponent<ChatV2ReactionPopupListItemView>()!.Setup(this, kind);
        content!.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "show");
        UpdateMgr.Inst.StartSequence(ref _dismissUICoro, content, DoWatch());
    }

    public void CloseUI()
    {
        _dismissUICoro?.Stop();
        if (_hideCoro is not { IsDone: false })
            _hideCoro = UpdateMgr.Inst.StartSequence(content, DoHide());
    }

    /// <summary>At once.</summary>
    public void Dismiss()
    {
        if (!_isVisible)
            return;
        _isVisible = false;
        backButton!.Release();
        _dismissUICoro?.Stop();
        _hideCoro?.Stop();
        foreach (var item in content!.GetComponentsInChildren<ChatV2ReactionPopupListItemView>(true))
            Destroy(item.GameObject);
        content.SetActive(false);
    }

    protected override void OnDisabled() => Dismiss();

    private IEnumerator DoWatch()
    {
        // The touch that has opened it doesn't close it.
        do
            yield return null;
        while (!Input.AnyDown || TouchedButton.Find() == popupBtn);
        yield return PauseBeforeClosing;
        _dismissUICoro = null;
        CloseUI();
    }

    private IEnumerator DoHide()
    {
        AnimatorHelper.PlayAnimation(animator, "hide");
        while (!AnimatorHelper.IsAnimationStatePlaying(animator, "exit"))
            yield return null;
        _hideCoro = null;
        Dismiss();
    }
}

/// <summary>A reaction that one can give.</summary>
public class ChatV2ReactionPopupListItemView : Component
{
    public Image? image;

    private ChatV2ReactionPopupView popup = null!;

    public ReactionKind Kind { get; private set; }

    public void Setup(ChatV2ReactionPopupView popup, ReactionKind kind)
    {
        (this.popup, Kind) = (popup, kind);
        image!.Sprite = Services.Of<IChatV2CfgDBWrapper>().GetReactionSprite(kind);
    }

    /// <summary>Wired to itself.</summary>
    public void OnClickReaction() => popup.OnClickReaction(this);
}
