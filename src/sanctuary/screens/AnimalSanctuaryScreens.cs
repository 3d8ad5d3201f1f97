/// <summary>
/// Declares how other code enters the sanctuary and has its view destroyed, and the screens it
/// meets on the way. The views marked NotBuilt load nothing themselves: LoadAndCall leaves the
/// answer to MissingView, and Show calls back at once, so a flow that waits for a screen goes on.
/// </summary>
[GameService]
public interface IAnimalSanctuaryMainController
{
    void EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure();
}

[GameService]
public interface IAnimalSanctuaryMainEntranceFlow
{
    void EnterAnimalSanctuaryMain(string source);
}

/// <summary>
/// Has no members; it just types what is handed to AnimalReturnView.Init.
/// </summary>
public interface IAnimalHabitatToReturnScreenParams;

[NotBuilt]
public partial class AnimalSanctuaryMainView : Component
{
    public static void LoadAndCall(Action<AnimalSanctuaryMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>
    /// The callback runs before Show returns, so callers must have their own state ready
    /// beforehand.
    /// </summary>
    public void Show(Action? callback) => callback?.Invoke();
}

[NotBuilt]
public partial class AnimalHabitatView : Component
{
    public static void LoadAndCall(Action<AnimalHabitatView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Init(string habitatType)
    {
    }

    public void Show(Action? callback) => callback?.Invoke();
}

[NotBuilt]
public partial class AnimalReturnView : Component
{
    public static void LoadAndCall(Action<AnimalReturnView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Init(IAnimalHabitatToReturnScreenParams? param)
    {
    }

    public void Show(Action? callback) => callback?.Invoke();
}

[NotBuilt]
public partial class AnimalHabitat3DClickableView : Component
{
    public void ForceClick()
    {
    }
}

[NotBuilt]
public partial class AnimalSanctuaryHudButtonView : Component
{
    /// <summary>
    /// May be null, so callers have to check; it can be set just from this class and those derived
    /// from it.
    /// </summary>
    public static AnimalSanctuaryHudButtonView? Inst { get; protected set; }

    /// <summary>
    /// False tells the caller that no guide was shown, so it can go on to something else.
    /// </summary>
    public bool TryShowHudFTUE() => false;

    public bool IsFtueAvailable() => false;
}

[NotBuilt]
public static partial class AnimalSanctuaryHudFtueSpawner
{
    public static bool TryToShowFtue() => false;
}
