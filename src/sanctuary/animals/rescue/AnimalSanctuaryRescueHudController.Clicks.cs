using System.Collections;
using InventoryType = AnimalSanctuaryInventoryModel.InventoryType;

/// <summary>What its three buttons do. After each click they rest for a moment.</summary>
public sealed partial class AnimalSanctuaryRescueHudController
{
    private const float RESCUE_ANIMAL_SEARCH_DELAY = 6;
    private const float PurchaseWait = 20;

    /// <summary>The guide speaks between the button and the answer, and looks whether the search has begun.</summary>
    private const float AnswerDelay = 1.5f;

    public void OnClickRescue()
    {
        if (!CanClick(nameof(OnClickRescue)))
            return;
        _analytics.RescueClicked(_manager.GetInventory(nameof(InventoryType.crates)));
        if (_manager.ResourcesReady() && _manager.GetSanctuary() is { } sanctuary)
            _updateMgr.DelayedCall(AnswerDelay, () => _manager.StartRescue(sanctuary.SanctuaryId, (_, _) => Refresh()));
        _updateMgr.StartSequence(DoSearch());
    }

    public void OnClickGreet()
    {
        if (!CanClick(nameof(OnClickGreet)) || _manager.GetSanctuary() is not { } sanctuary || _manager.GetRescueMission()?.Animal is not { } animal)
            return;
        _view!.ToggleMainUiInteractable(false);
        _analytics.RescueGreetAnimalClicked(animal.HabitatType, animal.Gender.ToString(), animal.AnimalId);
        _manager.CollectAnimal(sanctuary.SanctuaryId, (_, success) =>
        {
            if (!_view.Exists())
                return;
            _view.ToggleMainUiInteractable(true);
            if (success)
                _view.CreateNamingUI(animal);
        });
    }

    public void OnClickPurchase()
    {
        if (!CanClick(nameof(OnClickPurchase)) || _ftueOn && !_freeAnimal
            || _manager.GetSanctuary() is not { } sanctuary || _manager.GetRescueMission() is not { Animal: { } animal } mission)
            return;
        if (_freeAnimal)
        {
            _freeAnimal = false;
            _iap.GiveFreeAnimal(sanctuary.SanctuaryId, animal.AnimalId, success => _freeAnimal |= !success);
            return;
        }
        _analytics.RescuePurchaseClicked(_purchasePriceInCents, _timeUtils.GetTimeString_V2_Localized(_manager.GetRescueMissionTimeLeft()));
        var indicator = _utils.CreateSpinningWheel();
        _iap.FinishAnimalPurchase(sanctuary.SanctuaryId, animal.AnimalId, isThere =>
        {
            indicator.Dispose();
            if (isThere == false)
            {
                _updateMgr.StartSequence(DoPurchase(sanctuary.SanctuaryId, animal.AnimalId, mission.ProductId));
                return;
            }
            if (isThere == null)
                _utils.ShowAlert("error", "as_network_error", null);
            Refresh();
        });
    }

    private bool CanClick(string button)
    {
        if (!_view.Exists())
        {
            _logger.ErrorLog($"AnimalSanctuaryRescueHudController.{button}() - view is null");
            return false;
        }
        return DemandConnection() && clicks.TryClick();
    }

    private IEnumerator DoSearch()
    {
        var search = _view?.CreateRescueAnimalObj();
        _sanctuaryMainController.ToggleMainHudVisibility(false);
        yield return RESCUE_ANIMAL_SEARCH_DELAY;
        if (_view.Exists())
            _view.DestroyRescueAnimalObj(search);
        _sanctuaryMainController.ToggleMainHudVisibility(true);
    }

    private IEnumerator DoPurchase(string? sanctuaryId, string animalId, string productId)
    {
        while (!IAPProducts.CanGetProduct)
            yield return null;
        _iap.StartAnimalPurchase(sanctuaryId, animalId);
        var purchase = LorvaneIAPManager.MakePurchase(productId);
        yield return purchase.WaitWithTimeout(PurchaseWait, true, true);
        _iap.ConfirmAnimalPurchase(purchase, _ => Refresh());
    }
}
