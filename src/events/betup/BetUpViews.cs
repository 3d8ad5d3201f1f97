public interface IBetupV2MainView;

[NotBuilt]
public partial class BetUpAnimalSanctuaryPregameView : Component, IBetUpPregameView
{
    public IBetUpPregameController? Controller => null;

    public void Refresh(int multiplier)
    {
    }

    public void ToggleTutorial(bool active)
    {
    }

    public static void LoadAndCall(PrefabInstance? slot, Action<BetUpAnimalSanctuaryPregameView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);
}

[NotBuilt]
public partial class BetUpV2PregameBannerView : Component
{
    public static void LoadAndCall(PrefabInstance? slot, Action<BetUpV2PregameBannerView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);
}

[NotBuilt]
public partial class BetupV2MainView : Component, IBetupV2MainView
{
    public static void LoadAndCall(Action<BetupV2MainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();
}

[NotBuilt]
public partial class BetupV2AnimalSanctuaryMainView : Component, IBetupV2MainView
{
    public static void LoadAndCall(Action<BetupV2AnimalSanctuaryMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();
}

[NotBuilt]
public partial class BetupV2ResultCounterView : Component
{
    public static void LoadAndCall(PrefabInstance? slot, Action<BetupV2ResultCounterView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void SetCounter(int basePoints, int betupV2Points, int multiplier)
    {
    }

    public void Show()
    {
    }
}

[NotBuilt]
public partial class BetupV2AnimalSanctuaryResultCounterView : Component
{
    public static void LoadAndCall(PrefabInstance? slot, Action<BetupV2AnimalSanctuaryResultCounterView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void SetCounter(int basePoints, int betupV2Points, int multiplier)
    {
    }

    public void Show()
    {
    }
}
