/// <summary>Moves the hearts between the map and the table.</summary>
public interface IVidoruvurevLivesHudSideloaderController
{
    void LoadViewPrefabInstance(Action action, bool callOnFailure, bool activityIndicator);

    void UnloadViewPrefabInstance();

    void ShowLivesView(bool isInGame);

    void HideLivesView();
}

/// <inheritdoc cref="IVidoruvurevLivesHudSideloaderController"/>
public sealed class VidoruvurevLivesHudSideloaderController(IInGameProgressCounterManager inGameProgressCounterManager)
    : IVidoruvurevLivesHudSideloaderController
{
    private static VidoruvurevLivesHudSideloaderView? View => Sole<VidoruvurevLivesHudSideloaderView>.Inst;

    public void LoadViewPrefabInstance(Action action, bool callOnFailure, bool activityIndicator) =>
        Sole<VidoruvurevLivesHudSideloaderView>.Use(_ => action(), callOnFailure, activityIndicator);

    public void UnloadViewPrefabInstance() => PrefabInstance.UnloadInstance(View);

    public void ShowLivesView(bool isInGame)
    {
        if (View is not { } view)
            return;
        view.Reset();
        if (isInGame)
            inGameProgressCounterManager.ShowVidoruvurevLivesHud(view.Transform);
        view.Show(isInGame);
    }

    public void HideLivesView()
    {
        if (View is not { } view)
            return;
        view.livesGrp!.SetActive(false);
        inGameProgressCounterManager.HideVidoruvurevLivesHud();
        view.Reset();
    }
}

/// <summary>Holds the hearts, wherever they are just now.</summary>
[CanUnloadPrefabInstance]
public class VidoruvurevLivesHudSideloaderView : Component
{
    public GameObject? livesGrp;

    private Transform? defaultParent;
    private Vector2 defaultAnchoredPosition;
    private Vector3 defaultScale;

    private RectTransform Group => livesGrp!.RectTransform;

    public void Show(bool inGame)
    {
        if (inGame)
        {
            Transform.LocalScale = Group.LocalScale = Vector3.one;
            Transform.LocalPosition = Group.LocalPosition = Vector3.zero;
            GameObject.RectTransform.AnchoredPosition = Vector2.zero;
        }
        livesGrp!.SetActive(true);
    }

    /// <summary>Back to the map.</summary>
    public void Reset()
    {
        if (defaultParent.Exists())
            Transform.SetParent(defaultParent, false);
        (Group.LocalScale, Group.AnchoredPosition) = (defaultScale, defaultAnchoredPosition);
    }

    protected override void OnCreated()
    {
        if (!Sole<VidoruvurevLivesHudSideloaderView>.Claim(this))
            return;
        (defaultParent, defaultAnchoredPosition, defaultScale) = (Transform.Parent, Group.AnchoredPosition, Group.LocalScale);
    }

    protected override void OnDestroyed() => Sole<VidoruvurevLivesHudSideloaderView>.Leave(this);
}
