using System.Collections;

/// <summary>One row of a tab. It has a child for every kind of entry, and switches on the one that fits.</summary>
public class InboxListItemRoot : Component, ILoopScrollRectListItem
{
    /// <summary>One object for each kind; all below the panel, if the template names none.</summary>
    public GameObject[] msgGrp = [];

    [OptionalReference]
    public Sprite? firstButton;

    [OptionalReference]
    public Sprite? otherButton;

    /// <summary>Its animator plays the states of the row.</summary>
    public GameObject? panel;

    private Animator? _animator;
    private InboxListItemChildUi? _uiCtrl;
    private int fills;

    /// <summary>A row for an entry: one that has scrolled out of view, or a new one.</summary>
    public static InboxListItemRoot Fill(RectTransform? reusableCell, GameObject template, Transform parent, IInboxMsgModel entry)
    {
        var row = (reusableCell.OrNull()?.GameObject ?? Instantiate(template, parent)).GetComponent<InboxListItemRoot>()!;
        row.Transform.SetParent(parent, false);
        (row.Transform.LocalScale, row.Transform.LocalPosition) = (Vector3.one, Vector3.zero);
        var item = row.GetChildUiCtrl(entry.GetUiCtrlType()) ?? throw new InvalidOperationException($"A row has nothing for {entry.GetUiCtrlType().Name}");
        row.EnableCtrl(item);
        item.Init(entry);
        return row;
    }

    public void EnableCtrl(InboxListItemChildUi target)
    {
        fills++;
        if (_uiCtrl.Exists())
        {
            _uiCtrl.ResetListItem();
            _uiCtrl.ResetData();
        }
        ShowIdle();
        foreach (var group in msgGrp)
            if (group.Exists() && group != target.GameObject)
                group.SetActive(false);
        _uiCtrl = target;
        target.GameObject.SetActive(true);
    }

    /// <summary>The first that is of this kind, or derived from it.</summary>
    public InboxListItemChildUi? GetChildUiCtrl(Type ctrlType)
    {
        foreach (var group in msgGrp)
            if (group.Exists() && group.GetComponent<InboxListItemChildUi>() is { } child && ctrlType.IsInstanceOfType(child))
                return child;
        return null;
    }

    public void ShowIdle() => Play("Idle");

    public void Show() => Play("Show");

    /// <summary>The first row of a page invites to begin with it, if there is something to do.</summary>
    public void StandOut(bool isFirst)
    {
        if (_uiCtrl.OrNull()?.okBtn.OrNull() is not { } button)
            return;
        isFirst &= button is { Interactable: true, GameObject.ActiveSelf: true };
        if (isFirst)
            Play("Ready");
        if (firstButton.Exists() && button.GetComponent<Image>() is { } plate)
            plate.Sprite = isFirst ? firstButton : otherButton;
    }

    public void Hide() => Play("Hide");

    public void OnClickAccept() => _uiCtrl.OrNull()?.OnClickAccept();

    public void OnClickReject() => _uiCtrl.OrNull()?.OnClickReject();

    public void PlayRemoveAnimation(Action<bool> finishHandler) => UpdateMgr.Inst.StartSequence(DoPlayRemoveAnimation(finishHandler));

    public void Play(string state) => AnimatorHelper.PlayAnimation(_animator, state, waitToEnableAnimator: true);

    protected override void OnCreated()
    {
        _animator = panel.OrNull()?.GetComponent<Animator>();
        if (msgGrp.Length == 0 && panel.Exists())
            msgGrp = [.. panel.Transform.Children.Select(static child => child.GameObject)];
    }

    private IEnumerator DoPlayRemoveAnimation(Action<bool> finishHandler)
    {
        Hide();
        // Whoever fills the list meanwhile gives the row to another entry, and it stays.
        var filled = fills;
        while (filled == fills && this.Exists() && GameObject.ActiveInHierarchy && _animator.Exists()
            && !AnimatorHelper.IsAnimationStatePlaying(_animator, "Exit"))
            yield return null;
        finishHandler(true);
    }
}
