namespace Jorn.V1_1;

public interface IUIBaseController
{
    event Action ViewHideFinished;

    event Action ViewHideStarted;

    event Action ViewShowFinished;

    event Action ViewShowStarted;
}
