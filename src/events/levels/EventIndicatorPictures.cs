using static FeatureIndicatorType;

/// <summary>Events that come and go bring their pictures with them.</summary>
public static class EventIndicatorPictures
{
    /// <summary>Null for events without one, or that don't run.</summary>
    public static string? AddressOf(FeatureIndicatorType type) => type switch
    {
        ScavengerHuntLevel => GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal() is { } hunt && hunt.HasScavengerHuntTarget()
            ? Services.Of<IScavengerHuntV2ImageService>().GetIconUrl(hunt)
            : null,
        BingoLevel => Services.Of<IBingoEventManager>().GetEventIconUrlForActiveEvent(),
        BingoV2Level => Services.Of<IBingoV2EventManager>().GetEventIconUrlForActiveEvent(),
        DozoduVezLevel => Services.Of<IDozodUVezProgressionController>().GetEventIconUrlForActiveEvent(),
        PowerStreakLevel => Services.Of<IPowerStreakProgressionController>().GetEventIconUrlForActiveEvent(),
        ChainedEvent => Services.Of<IChainedEventMapIndicatorController>().GetEventIconUrlForActiveEvent(),
        _ => null,
    };

    /// <summary>Some have a picture of the game's own instead.</summary>
    public static Sprite? SpriteOf(FeatureIndicatorType type) => type switch
    {
        ScavengerHuntLevel => GoalSyncNamespace.Inst.GetScavengerHuntSpecialEventGoal() is { } hunt ? PregameEventIconCfgDb.Inst.GetSprite(hunt.GetProgressType()) : null,
        Tributes => PregameEventIconCfgDb.Inst.GetSprite(GoalSpecialEventData.ProgressType.COLLECT_TRIBUTES),
        MultiplierEvent => PregameEventIconCfgDb.Inst.GetSprite(EventHubCardType.MultiplierEvent),
        EndOfWorldLeaderboard => PregameEventIconCfgDb.Inst.GetSprite(EventHubCardType.EndOfWorldLeaderboard),
        _ => null,
    };

    public static void Show(FeatureIndicatorType type, UrlToUIImage picture)
    {
        if (AddressOf(type) is { } address)
            picture.DownloadImage(address);
        else if (SpriteOf(type) is { } sprite)
            picture.ImageUI?.Sprite = sprite;
    }
}

/// <summary>The sign of one event on a level's node.</summary>
public class EventMapIndicatorView : Component
{
    private const float SecondsBetweenLooks = 1;

    public FeatureIndicatorType type;
    public UrlToUIImage? UrlToUIImage;
    public Animator? anim;

    private float secondsUntilLook;

    protected override void OnEnabled()
    {
        secondsUntilLook = SecondsBetweenLooks;
        EventIndicatorPictures.Show(type, UrlToUIImage!);
        AnimatorHelper.PlayAnimation(anim, "bingo_eventicon_idle");
    }

    /// <summary>A hunt that ends while the map is open takes its signs along.</summary>
    protected override void OnStep()
    {
        if (type != ScavengerHuntLevel || (secondsUntilLook -= Clock.Delta) > 0)
            return;
        secondsUntilLook = SecondsBetweenLooks;
        if (QuestDisplaySnapshot.IsScavengerHuntExpired())
            GameObject.SetActive(false);
    }
}

/// <summary>Turns from one event's picture to the next on a node that several events have chosen.</summary>
public class IndicatorTrayView : Component
{
    private static readonly Color Dim = new(0.376f, 0.376f, 0.376f, 1);

    public Animator? Animator;
    public Image[] PipImages = [];
    public UrlToUIImage? MainIconUrlImage;
    public float SecondsPerIndicator = 2;
    public float SwapIndicatorAnimationSecondsLength = 0.5f;

    private List<FeatureIndicatorType> indicatorTypesToShow = [];
    private int indicatorIndexShowing;
    private float secondsUntilIndicatorChange;

    public void Init(List<FeatureIndicatorType> indicatorTypes)
    {
        (indicatorTypesToShow, indicatorIndexShowing, secondsUntilIndicatorChange) = (indicatorTypes, 0, SecondsPerIndicator);
        ShowCurrent();
    }

    /// <summary>Called by the animation when the picture can't be seen.</summary>
    public void SwapAnimationComplete()
    {
        if (indicatorTypesToShow.Count == 0)
            return;
        indicatorIndexShowing = (indicatorIndexShowing + 1) % indicatorTypesToShow.Count;
        ShowCurrent();
    }

    protected override void OnStep()
    {
        if (indicatorTypesToShow.Count < 2 || (secondsUntilIndicatorChange -= Clock.Delta) > 0)
            return;
        secondsUntilIndicatorChange = SecondsPerIndicator + SwapIndicatorAnimationSecondsLength;
        AnimatorHelper.PlayAnimation(Animator, "eventIcon_swap");
    }

    private void ShowCurrent()
    {
        for (var i = 0; i < PipImages.Length; i++)
        {
            PipImages[i].GameObject.SetActive(i < indicatorTypesToShow.Count);
            PipImages[i].Color = i == indicatorIndexShowing ? Color.white : Dim;
        }
        EventIndicatorPictures.Show(indicatorTypesToShow[indicatorIndexShowing], MainIconUrlImage!);
    }
}

/// <summary>Stands beside the animator, whose events reach only its own object.</summary>
public class IndicatorTrayAnimHelper : Component
{
    public IndicatorTrayView? View;

    public void SwapAnimationComplete() => View!.SwapAnimationComplete();
}
