/// <summary>Makes what a season's points look like, below itself.</summary>
public class ClubSeasonalEventTargetCreatorView : Component
{
    /// <summary>As soon as it wakes, in the look of the running season.</summary>
    public bool InitOnAwake;
    public bool DefaultTo3D;
    public ClubSeasonalEventTargetTheme[] themes = [];
    public AnimateToTarget? animateToTarget;

    public IClubSeasonalEventTargetView? InstantiateObject(string theme)
    {
        if (Array.Find(themes, entry => entry.ThemeId == theme)?.Template is { } template)
            return Instantiate(template, Transform).GetComponent<ClubSeasonalEventTargetView>();
        HOKU.Error("ClubSeasonalEventTargetView.GetPrefab() no prefab for theme", HOKU.Topic.CLUB_SEASONAL_EVENT, theme);
        return null;
    }

    protected override void OnCreated()
    {
        if (InitOnAwake && Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason() is { } season
            && InstantiateObject(season.ThemeId) is { } made && DefaultTo3D)
            made.SetTo3D();
    }
}

[Serializable]
public class ClubSeasonalEventTargetTheme
{
    public string ThemeId = "";
    public GameObject? Template;
}

public interface IClubSeasonalEventTargetView
{
    void SetTo3D();

    void PlayAnimation(string anim);
}

/// <summary>A point of the season: it lies flat in its socket, and turns when it flies.</summary>
public class ClubSeasonalEventTargetView : Component, IClubSeasonalEventTargetView
{
    public GameObject? Target2D;
    public GameObject? Target3D;
    public Animator? AnimatorFor3D;

    public void SetTo3D()
    {
        Target2D?.SetActive(false);
        Target3D?.SetActive(true);
    }

    public void PlayAnimation(string anim) => AnimatorFor3D?.Play(anim);
}
