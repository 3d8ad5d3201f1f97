/// <summary>All about one animal.</summary>
public interface IAnimalSanctuaryAnimalStatsView
{
    GameObject gameObject { get; }

    Transform transform { get; }

    /// <summary>
    /// Each argument may be null. The slot also decides where the panel stands, and without one the
    /// panel is not moved.
    /// </summary>
    void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slot, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController);

    void SetName(string name);

    void SetRarity(string text);

    void SetCurrentAge(string text);

    void SetNextAge(string text);

    void SetGrowthProgress(float value);

    void SetClubPoints(string text);

    void SetClubPointsAvailability(bool available);

    /// <summary>
    /// Levels count from zero, one for each mood icon. A level with no icon leaves the meter
    /// without any.
    /// </summary>
    void FillHappinessMeter(int level);

    void SetHappinessSlider(float value);

    /// <summary>Without it, the animal is ready for the wild.</summary>
    void SetProgressBar(bool active);

    /// <summary>
    /// Changes how the button looks, not whether it can be clicked, so whoever handles the click
    /// has to check again whether release is possible.
    /// </summary>
    void SetReturnToWild(bool active);

    void SetGenderIcon(bool male);

    AnimalReturnPopupView? CreateReturnPopupView();

    void ShowReadyToReleaseInfoBubble(string title, string desc);

    void ShowHappinessInfoBubble(string title, string desc);

    void ShowClubPointsInfoBubble(string desc);

    void SetFeedButtonText(string text);

    void EnableFeedButton();

    void DisableFeedButton();

    void PlayAnimation(string state);

    /// <summary>
    /// Only answers whether the name is acceptable; it neither shows nor stores it. Blank names and
    /// those with bad words are refused.
    /// </summary>
    bool ValidateName(string? name);
}
