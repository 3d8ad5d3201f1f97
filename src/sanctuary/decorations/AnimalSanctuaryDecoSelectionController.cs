/*
 * Runs the panel in which a decoration is chosen for one slot. Init loads the slot's decorations
 * into the view, sets header and paws count and listens for the back button; a confirmed
 * decoration goes through Init again with the same slot. Choosing and closing are passed on to the
 * slot controller, which is dropped in OnDestroy.
 */
using System.Globalization;

/// <summary>Fills the choice of decorations, and closes it by its button or by Escape.</summary>
public sealed class AnimalSanctuaryDecoSelectionController(IAnimalSanctuaryDecoSelectionView view, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryDecoEventRewardsCache decoEventRewards, ITextWrapper text, ICustomLogger logger, IHardwareEventUtils hardwareEventUtils)
    : IAnimalSanctuaryDecoSelectionController
{
    private const string BackButtonContext = "AnimalSanctuaryDecoSelectionController";

    private readonly BackButtonGuard backButton = new(hardwareEventUtils, BackButtonContext);
    private IAnimalHabitatDecoSlotController? _decoSlot;
    private IAnimalSanctuaryDecoModel? _model;

    public void Init(IAnimalSanctuaryDecoModel? model, IAnimalHabitatDecoSlotController? decoSlot)
    {
        if (model == null || decoSlot == null)
        {
            logger.ErrorLog($"AnimalSanctuaryDecoSelectionController.Init() - deco {(model == null ? "model" : "slot")} is null");
            return;
        }
        (_model, _decoSlot) = (model, decoSlot);
        // Done before SetData, because that fills the cells, which should start from current event
        // data.
        decoEventRewards.CacheEventDataWithAnimalSanctuaryDecoRewards();
        ToggleHeader();
        view.SetData(manager.GetDecosForSlotWithoutDefault(model.HabitatType, model.SlotId) ?? []);
        SetHeader(model);
        // The inventory is asked by name, so renaming the enum member would change the key.
        view.SetPawsCount(manager.GetInventory(nameof(AnimalSanctuaryInventoryModel.InventoryType.paws)).ToString(CultureInfo.InvariantCulture));
        backButton.Listen(OnViewClose);
    }

    public void OnDestroy()
    {
        // Also the sign for a late icon callback in SetHeader that the panel is gone.
        _decoSlot = null;
        backButton.Release();
    }

    public void PauseBackButton() => backButton.Pause();

    public void ResumeBackButton() => backButton.Resume();

    public void OnViewClose()
    {
        // Ignores presses while the panel comes or goes, so the slot isn't told twice.
        if (view.IsAnimating)
            return;
        backButton.StopListening();
        _decoSlot?.OnDecoSelectorCloses();
    }

    public bool IsViewAnimating() => view.IsAnimating;

    public void SelectDecoOption(IAnimalSanctuaryDecoModel model) => _decoSlot?.OnSelectTempDeco(model, null);

    /// <summary>
    /// Once the slot is dropped, or with a null model, Init only logs an error.
    /// </summary>
    public void OnDecoConfirmed(IAnimalSanctuaryDecoModel? newModel) => Init(newModel, _decoSlot);

    private void ToggleHeader()
    {
        view.ToggleEmptySlotVisibility(_model!.IsDefault);
        view.ToggleDecoBackgroundVisibility(!_model.IsDefault);
    }

    private void SetHeader(IAnimalSanctuaryDecoModel model)
    {
        view.SetTitleDesc(text.TranslateIfContains(model.IsDefault ? "as_deco_selection_title" : "as_deco_" + model.DecoId, []));
        if (model.IsDefault)
            return;
        manager.GetDecoIconPrefab(model, icon =>
        {
            // The icon may arrive after the panel was closed or another decoration was confirmed,
            // and is then left out.
            if (!icon.Exists())
                logger.ErrorLog("AnimalSanctuaryDecoSelectionController.SetHeader() - can't find the icon of deco " + model.DecoId);
            else if (_decoSlot != null && _model == model)
            {
                view.SetTitleIcon(icon);
                ToggleHeader();
            }
        });
    }
}
