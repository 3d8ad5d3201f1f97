/// <summary>All crests, of which the player takes one.</summary>
[CanUnloadPrefabInstance]
public class ClubBrowseUIController : UIBaseModalDialogController
{
    public GameObject? iconRootNode;
    public GameObject? IconPanelPrefab;

    /// <summary>Called once, with the crest's id.</summary>
    public Action<string>? selectionHandler;

    public static ClubBrowseUIController? Inst => Sole<ClubBrowseUIController>.Inst;

    public static void LoadAndCall(Action<ClubBrowseUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubBrowseUIController>.Use(action, callOnFailure, activityIndicator);

    public void IconClicked(string clickedId)
    {
        (var choose, selectionHandler) = (selectionHandler, null);
        choose?.Invoke(clickedId);
        Hide();
    }

    /// <summary>Wired to the close button.</summary>
    public void ExitButtonClicked()
    {
        selectionHandler = null;
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubBrowseUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubBrowseUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        var place = iconRootNode!.Transform;
        foreach (var icon in (ClubIconData.Inst.OrNull()?.icons ?? []).Skip(place.ChildCount))
            Instantiate(IconPanelPrefab!, place, false).GetComponent<ClubIconPanel>()!.SetupIcon(icon.id);
    }
}
