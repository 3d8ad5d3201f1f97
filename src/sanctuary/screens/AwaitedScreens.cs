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
