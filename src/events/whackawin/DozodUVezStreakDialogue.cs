using System.Collections;

[GameService]
[NotBuilt]
public partial class DozodUVezStreakDialogueController
{
    public bool CanShowInGameStreakView() => false;

    public void InitAndShowInGameStreakView()
    {
    }

    public IEnumerator WaitForInGameStreakViewToHide() => Array.Empty<object>().GetEnumerator();
}

[NotBuilt]
public partial class DozodUVezStreakDialogueView : Component
{
    public static void LoadAndCall(Action<DozodUVezStreakDialogueView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);
}
