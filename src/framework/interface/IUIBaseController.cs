namespace Jorn.V1_1;

public interface IUIBaseController
{
    event Action ViewHideFinished;

    event Action ViewHideStarted;

    event Action ViewShowFinished;

    event Action ViewShowStarted;

    /// <summary>
    /// From the start of a show, when it is asked for, until the hide: tells each time the value has become another one, so that the screen
    /// fills itself anew.
    /// </summary>
    void FollowWhileShown<T>(Func<T> read, Action changed);

    /// <summary>For what the backend couldn't tell: asks once more in some seconds, if the screen is still shown then.</summary>
    void AskAgainWhileShown(Action ask);
}
