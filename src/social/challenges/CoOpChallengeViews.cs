[NotBuilt]
public partial class CoOpChallenge_Challenge_View : Component
{
    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void InitFromCurrentChallenge()
    {
    }

    public void Show()
    {
    }
}

[NotBuilt]
public partial class CoOpChallenge_Challenge_View_V2 : Component
{
    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View_V2?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void InitFromCurrentChallenge()
    {
    }

    public void Show()
    {
    }
}
