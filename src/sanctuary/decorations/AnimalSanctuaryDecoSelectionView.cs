/*
 * Shows the decorations for a slot as a scrolling list of rows, with a header, a paws count and a
 * close button. OnCreated makes the controller and blocks closing; Init then has the controller
 * fill the view, moves the panel to the slot and plays its entrance. The scroll list asks this
 * view for the number, size and content of rows, and each row spreads its part of _data over its
 * cells. Guard marks the time of an animation and runs a follow-up action when it ends.
 */
using System.Collections;

/// <summary>All that can stand in one place, in rows.</summary>
public class AnimalSanctuaryDecoSelectionView : Component, IAnimalSanctuaryDecoSelectionView, ILoopScrollRectViewHelper, ILoopScrollRectSizes
{
    private const float RowSize = 300;

    /// <summary>While it comes or goes.</summary>
    private const float GuardSeconds = 0.5f;

    public BetterButton closeBtn = null!;
    /// <summary>
    /// Has to match the number of cells in rowTemplate. With fewer cells some decorations would be
    /// skipped, with more some would appear twice.
    /// </summary>
    public int numberOfCellsPerRow = 3;
    public Transform titleIconRoot = null!;
    public Label titleDesc = null!;
    public Label paws = null!;
    public LoopScrollRect scrollRect = null!;
    public AnimalSanctuaryDecoSelectionRowView rowTemplate = null!;
    public Animator animator = null!;

    /// <summary>Moves to the place that it is about.</summary>
    public Transform rootPanel = null!;
    public GameObject? decoBackgroundGO;
    public GameObject? emptySlotGO;

    private List<IAnimalSanctuaryDecoModel>? _data;
    private AnimalSanctuaryDecoSelectionController? _controller;
    private AnimalSanctuaryDecoIconView? _titleIcon;
    private IAnimalHabitatDecoSlotView? _slotView;

    public Transform transform => Transform;

    public GameObject gameObject => GameObject;

    public bool IsAnimating { get; private set; }

    public void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatDecoSlotController decoSlot, IAnimalHabitatDecoSlotView slotView)
    {
        // Set before the controller's Init, because that fills the list at once and the rows need
        // the slot view.
        _slotView = slotView;
        _controller!.Init(decoModel, decoSlot);
        rootPanel.Position = slotView.PopupLocator.Position;
        AnimatorHelper.PlayAnimation(animator, "show");
        PreventSpamming(() =>
        {
            closeBtn.OrNull()?.Interactable = true;
            _controller?.ResumeBackButton();
        });
    }

    public void SetData(IReadOnlyList<IAnimalSanctuaryDecoModel> decos)
    {
        var isFirst = _data == null;
        // The sort is stable, so decorations of equal rarity keep the order in which they came.
        // The caller's list isn't changed.
        _data = [.. decos.OrderBy(static deco => deco.DecoRarity)];
        if (isFirst)
            scrollRect.RefillCells();
        else
            scrollRect.RefillCellsDueToDataChange();
    }

    public void SetTitleIcon(AnimalSanctuaryDecoIconView iconTemplate)
    {
        ClearTitleIcon();
        _titleIcon = Instantiate(iconTemplate, titleIconRoot);
        (_titleIcon.Transform.LocalPosition, _titleIcon.Transform.LocalScale) = (Vector3.zero, Vector3.one);
    }

    public void SetTitleDesc(string text) => titleDesc.Text = text;

    public void SetPawsCount(string text) => paws.Text = text;

    public void OnDecoConfirmed(IAnimalSanctuaryDecoModel? model) => _controller?.OnDecoConfirmed(model);

    /// <summary>Wired to its button.</summary>
    public void OnClickClose() => _controller?.OnViewClose();

    public void ToggleDecoBackgroundVisibility(bool isVisible) => decoBackgroundGO.OrNull()?.SetActive(isVisible);

    public void ToggleEmptySlotVisibility(bool isVisible) => emptySlotGO.OrNull()?.SetActive(isVisible);

    public IAnimalSanctuaryDecoSelectionCellView? GetFirstCellView() =>
        scrollRect.CellOf(0)?.GameObject.GetComponent<AnimalSanctuaryDecoSelectionRowView>()?.cells.FirstOrDefault();

    public void Hide()
    {
        // Leaves only from "show" or "idle", so a second call during "hide" doesn't start again.
        if (!this.Exists() || !animator.StateOn(0).Is("show") && !animator.StateOn(0).Is("idle"))
            return;
        AnimatorHelper.PlayAnimation(animator, "hide");
        PreventSpamming(() => Destroy(GameObject));
    }

    /// <summary>
    /// Rounds up to make room for a last row that isn't full: 7 decorations at 3 per row give 3
    /// rows. The cast matters, as whole-number division would give 2.
    /// </summary>
    public int NumOfItems() => _data == null ? 0 : (int)MathF.Ceiling((float)_data.Count / numberOfCellsPerRow);

    public float SizeOfRow(int idx) => RowSize;

    public RectTransform GetCellForRow(int idx, RectTransform? reusableCell, Transform parent)
    {
        // A row that scrolled out is filled again if the list offers one. Row 2 at 3 per row
        // starts with decoration 6.
        var cell = reusableCell ?? Instantiate(rowTemplate, parent).GameObject.RectTransform;
        cell.GameObject.GetComponent<AnimalSanctuaryDecoSelectionRowView>()!.SetData(_data!, idx * numberOfCellsPerRow, _controller!, _slotView!);
        return cell;
    }

    protected override void OnCreated()
    {
        scrollRect.viewHelper = this;
        _controller = Services.Make<AnimalSanctuaryDecoSelectionController>(this);
        // Escape and the close button stay blocked until the entrance is over; the action given in
        // Init frees both.
        _controller.PauseBackButton();
        closeBtn.Interactable = false;
    }

    protected override void OnDestroyed()
    {
        _data = null;
        _controller?.OnDestroy();
        _controller = null;
        ClearTitleIcon();
    }

    private void ClearTitleIcon()
    {
        if (_titleIcon.Exists())
            Destroy(_titleIcon.GameObject);
        _titleIcon = null;
    }

    private void PreventSpamming(Action done) => UpdateMgr.Inst.StartSequence(Guard(done));

    /// <summary>
    /// The closing action is registered before the wait and runs when this sequence ends. It clears
    /// IsAnimating first, so that done already finds the panel free.
    /// </summary>
    private IEnumerator Guard(Action done)
    {
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            IsAnimating = false;
            done();
        });
        IsAnimating = true;
        yield return GuardSeconds;
    }
}

public class AnimalSanctuaryDecoSelectionRowView : Component
{
    public AnimalSanctuaryDecoSelectionCellView[] cells = [];

    public void SetData(List<IAnimalSanctuaryDecoModel> data, int startingIndex, IAnimalSanctuaryDecoSelectionController decoSelection,
        IAnimalHabitatDecoSlotView slotView)
    {
        // Past the end of the data ElementAtOrDefault gives null, which hides the cell. With 7
        // decorations the row that starts at 6 shows one cell and hides two.
        for (var i = 0; i < cells.Length; i++)
            cells[i].SetData(startingIndex + i, data.ElementAtOrDefault(startingIndex + i), decoSelection, slotView);
    }
}
