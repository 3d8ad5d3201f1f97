using System.Globalization;

/// <summary>What every level on a map has in common: its number, its stars, and the path that leads to it.</summary>
public abstract partial class MokuLevelNodeBase : Component, IMokuLevelNodeBase
{
    /// <summary>Seconds between two dots of a path; each grows for as long.</summary>
    public static float pathEffectAppearInterval = 0.075f;

    public float dotNormalSize = 0.3f;

    /// <summary>The look of the node, and another one for the islands of the onboarding.</summary>
    public GameObject? nodeObj;
    public GameObject? nodeObjForNewIntroIslands;
    public Label? levelText;
    public Label? levelText_NodeNewIntroIslands;

    /// <summary>Takes the touches.</summary>
    public Image? nodeImg;
    public Selectable? btn;

    public GameObject? goldStarGo;
    public GameObject? goldCompletionStar;
    public GameObject? goldTimeStar;
    public GameObject? goldStreakStar;
    public GameObject? redStarGo;
    public GameObject? redCompletionStar;
    public GameObject? redTimeStar;
    public GameObject? redStreakStar;
    public Image[] goldenStars = [];
    public Image[] redStars = [];

    /// <summary>Holds the pictures of friends who stand here.</summary>
    public GameObject? userPortraitGO;

    public Animator? theAnimator;
    public AnimatorStates? animatorController_new;
    public AnimatorStates? animatorController_old;

    public GameObject? HighlightObj;
    public GameObject? ZuvHighlightObj;
    public GameObject? ftueFingerManager;

    /// <summary>Who stands here, by their ids.</summary>
    protected virtual List<string>? FriendsHere => IslandManager.Inst.OrNull()?.friendsByLevel?.GetValueOrDefault(LevelNumForFacebookScore);

    protected int m_LevelNum = -1;
    protected bool started;

    /// <summary>The movement that has to end before the animator may rest.</summary>
    protected CoroutineHandle? animationCoro;

    private RectTransform? rectTransform;
    private int _levelNumForString = int.MinValue;
    private string _levelNumString = "";

    public abstract int LevelNum { get; }

    public abstract int LevelNumForFacebookScore { get; }

    public string LevelNumAsString
    {
        get
        {
            if (_levelNumForString != LevelNum)
                (_levelNumForString, _levelNumString) = (LevelNum, LevelNum.ToString(CultureInfo.InvariantCulture));
            return _levelNumString;
        }
    }

    /// <summary>The steps that lead here, in their order.</summary>
    public virtual Image[]? PathDots => null;

    public virtual RectTransform GetRectTransform() => rectTransform ??= GameObject.RectTransform;

    public abstract bool IsInProgress();

    public abstract bool IsUnlocked();

    public abstract LevelStatusData? GetLevelStatusData();

    public virtual void Init() => Refresh();

    public abstract CoroutineHandle? OnClick();

    public abstract void OnMokuJumpFromMe();

    public abstract void OnMokuJumpOnMe();

    public virtual void Refresh()
    {
        if (IsUnlocked())
            UpdateUnlockedNode();
        else
            UpdateLockedLevelNode();
        RefreshFBFriendPic();
    }

    public abstract void UpdateUnlockedNode();

    public abstract void UpdateLevelNodeShowState();

    public virtual void UpdateLockedLevelNode()
    {
        SetTappable(false);
        foreach (var dot in PathDots ?? [])
            dot.GameObject.SetActive(false);
        SetText(levelText, "");
        goldStarGo.SetActiveIfThere(false);
        redStarGo.SetActiveIfThere(false);
    }

    public virtual void RefreshGoldenStars()
    {
        var status = GetLevelStatusData();
        goldStarGo.SetActiveIfThere(status != null);
        goldCompletionStar.SetActiveIfThere(status is { completed: true });
        goldStreakStar.SetActiveIfThere(status is { streaked: true });
        goldTimeStar.SetActiveIfThere(status is { speeded: true });
    }

    public abstract void RefreshRedStars();

    /// <summary>The friends who have got as far as here.</summary>
    public virtual void RefreshFBFriendPic()
    {
        if (!userPortraitGO.Exists())
            return;
        var friends = FriendsHere;
        userPortraitGO.SetActive(friends is { Count: > 0 });
        if (friends is { Count: > 0 })
            UserPortraitUIController.LoadPrefabAndCall(userPortraitGO, made => made.GetComponent<ButtonIslandFriend>().OrNull()?.Gather(friends));
    }

    /// <summary>Those that the league has counted here. What was shown once stays until the node is made anew.</summary>
    protected void ShowRedStars(Func<LeaderboardEventPlayerData, LeaderboardEventPlayerData.RedStarLevel?> find)
    {
        var isShown = Services.Of<IRedStarAvailability>().AvailableOnLevelNodes();
        redStarGo.SetActiveIfThere(isShown);
        if (!isShown || LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is not { } player || find(player) is not { } stars)
            return;
        ShowIf(redCompletionStar, stars.completion);
        ShowIf(redStreakStar, stars.streak);
        ShowIf(redTimeStar, stars.time);

        static void ShowIf(GameObject? star, bool isEarned)
        {
            if (isEarned)
                star.SetActiveIfThere(true);
        }
    }

    protected override void OnEnabled()
    {
        started = true;
        IslandManager.FriendsMoved += RefreshFBFriendPic;
        Init();
    }

    protected override void OnDisabled() => IslandManager.FriendsMoved -= RefreshFBFriendPic;

    protected override void OnDestroyed() => animationCoro?.Stop();

    protected void SetTappable(bool canTap)
    {
        if (btn.Exists())
            btn.Interactable = canTap;
        if (nodeImg.Exists())
            nodeImg.RaycastTarget = canTap;
    }

    protected static void SetText(Label? label, string text)
    {
        if (label.Exists())
            label.Text = text;
    }
}
