/// <summary>
/// Takes what the player does with one decoration slot: the selection panel reports a tried
/// decoration through OnSelectTempDeco and its closing through OnDecoSelectorCloses, while
/// confirming and cancelling have calls of their own.
/// </summary>
public interface IAnimalHabitatDecoSlotController
{
    /// <summary>Shows a decoration in its place, before it is anybody's.</summary>
    void OnSelectTempDeco(IAnimalSanctuaryDecoModel tempModel, Action<bool>? callback);

    void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, IAnimalSanctuaryAnalytics analytics);

    void OnClickDeco(bool forceClick);

    void ConfirmDecoSelection();

    void CancelDecoSelection();

    void DismissDecoSelectionView();

    void OnViewDestroy();

    void OnDecoSelectorCloses();

    void AllowButtonClick();

    void DisallowButtonClick();
}
