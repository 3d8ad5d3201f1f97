/// <summary>
/// Declares the two halves of the decoration picker for a habitat slot: a view that shows the
/// decorations on offer and a controller that is told of the choice, the confirmation and the
/// closing.
/// </summary>
public interface IAnimalSanctuaryDecoSelectionView
{
    Transform transform { get; }

    GameObject gameObject { get; }

    /// <summary>It comes or goes, and hears nothing meanwhile.</summary>
    bool IsAnimating { get; }

    void SetData(IReadOnlyList<IAnimalSanctuaryDecoModel> decos);

    void SetTitleIcon(AnimalSanctuaryDecoIconView iconTemplate);

    void SetTitleDesc(string text);

    void SetPawsCount(string text);

    void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatDecoSlotController decoSlot, IAnimalHabitatDecoSlotView slotView);

    void OnDecoConfirmed(IAnimalSanctuaryDecoModel? model);

    void OnClickClose();

    void ToggleDecoBackgroundVisibility(bool isVisible);

    void ToggleEmptySlotVisibility(bool isVisible);

    /// <summary>
    /// May be null, so callers must cope with a view that has no cell to give.
    /// </summary>
    IAnimalSanctuaryDecoSelectionCellView? GetFirstCellView();

    void Hide();
}

public interface IAnimalSanctuaryDecoSelectionController
{
    /// <summary>
    /// Both arguments may be null here, whereas the view's Init demands a slot controller and a
    /// slot view.
    /// </summary>
    void Init(IAnimalSanctuaryDecoModel? model, IAnimalHabitatDecoSlotController? decoSlot);

    void OnDestroy();

    void PauseBackButton();

    void ResumeBackButton();

    void OnViewClose();

    bool IsViewAnimating();

    void SelectDecoOption(IAnimalSanctuaryDecoModel model);

    void OnDecoConfirmed(IAnimalSanctuaryDecoModel? newModel);
}
