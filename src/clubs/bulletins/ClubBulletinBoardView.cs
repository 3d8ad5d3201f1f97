/// <summary>The notice board in the club's village: it shows how many notes hang there, and waves when one is new. A tap leads to them.</summary>
public class ClubBulletinBoardView : Component
{
    private const string ActiveState = "clubBulletin_active", IdleState = "clubBulletin_idle";

    public GameObject[] bulletins = [];
    public Color defaultBackgroundColor = Color.white;

    /// <summary>For the first paper, while the game itself has news.</summary>
    public Color adminBackgroundColor = Color.white;

    private ClubsOperationManager clubs = null!;

    /// <summary>Wired to the board.</summary>
    public void OnBulletinBoardClicked() => ClubBulletinUIController.LoadAndCall(static notes => notes.OrNull()?.Show(), false, true);

    protected override void OnCreated()
    {
        clubs = ClubsOperationManager.Inst;
        clubs.onSuccessfullyUpdatedPlayerClub += Show;
        SeenNotes.WereRead += OnRead;
    }

    protected override void OnDestroyed()
    {
        clubs.onSuccessfullyUpdatedPlayerClub -= Show;
        SeenNotes.WereRead -= OnRead;
    }

    protected override void OnEnabled() => OnRead();

    private void OnRead() => Show(ClubsCachedDataCenter.Inst.MyClub);

    protected virtual void Show(ClubModel? club)
    {
        // The game's own news share one paper.
        var hasNews = club?.GetAdminBulletinsLength() > 0;
        var papers = (club?.GetClubBulletinsLength() ?? 0) + (hasNews ? 1 : 0);
        for (var i = 0; i < bulletins.Length; i++)
            bulletins[i].SetActive(i < papers);
        if (bulletins.Length > 0)
            bulletins[0].GetComponent<Image>()?.Color = hasNews ? adminBackgroundColor : defaultBackgroundColor;
        AnimatorHelper.PlayAnimation(GameObject.GetComponent<Animator>(), club != null && SeenNotes.HasNews(club) ? ActiveState : IdleState);
    }
}
