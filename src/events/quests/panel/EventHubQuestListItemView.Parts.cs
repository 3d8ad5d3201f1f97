using System.Globalization;

/// <summary>The parts that the controller sets one by one.</summary>
public partial class EventHubQuestListItemView
{
    private const float ContributingNotePause = 1.5f;
    private const string TributeIcon = " <sprite name=tribute> ";

    private static readonly Vector2 OutOfSight = new(5000, 5000);

    /// <summary>Names a reward that doesn't fly.</summary>
    [OptionalReference]
    public GameObject? risingText;

    [OptionalReference]
    public ClubQuestProgressMeterController? clubQuestProgressCtrl;

    [OptionalReference]
    public Label? clubQuestMemberRequirementText;

    [OptionalReference]
    public UserPortraitUIController? portraitGO;

    [OptionalReference]
    public BetterButton? ctaBtn;

    [OptionalReference]
    public GameObject? clubIcon;

    [OptionalReference]
    public GameObject? clubQuestLoadingGroup;

    [OptionalReference]
    public GameObject? ContributingInAnotherClub;

    [OptionalReference]
    public GameObject? clubQuestTributesTrekBgObj;

    [OptionalReference]
    public GameObject? clubQuestTributesTrapBgObj;

    [OptionalReference]
    public GameObject? clubQuestTributesTrialsBgObj;

    [OptionalReference]
    public Label? trapperText;

    [OptionalReference]
    public Label? trekText;

    [OptionalReference]
    public Label? trialsText;

    [OptionalReference]
    public Canvas? mainHighlighter;

    [OptionalReference]
    public Canvas? totemHighlighter;

    [OptionalReference]
    public Canvas? infoBubbleHighlighter;

    public ProgressMeterController? ClubQuestProgressCtrl => clubQuestProgressCtrl;

    public void OnCTAButtonClicked() => Press(ctaBtn, OnClickCTA);

    public void SetQuestTitle(string title) => questTitle.OrNull()?.Text = title;

    public void SetEventProgressText(string text) => eventProgressText.OrNull()?.Text = text;

    public void SetQuestTypeText(string text) => questTypeText.OrNull()?.Text = text;

    public void SetBgColor(Color color) => bgImg.OrNull()?.Color = color;

    public void SetClubIconActive(bool active) => clubIcon.OrNull()?.SetActive(active);

    public void SetBubbleButtonActive(bool active) => BubbleButton.OrNull()?.SetActive(active);

    public void ShowNoMoreQuestsUI() => noMoreQuestsUI.OrNull()?.SetActive(true);

    public void HideNoMoreQuestsUI() => noMoreQuestsUI.OrNull()?.SetActive(false);

    public void HideQuestLoadingIndicator() => clubQuestLoadingGroup.OrNull()?.SetActive(false);

    public void ShowQuestLoadingIndicator() => clubQuestLoadingGroup.OrNull()?.SetActive(true);

    public void HideContributingInAnotherClub() => ContributingInAnotherClub.OrNull()?.SetActive(false);

    public void ShowContributingInAnotherClub() => UpdateMgr.Inst.DelayedCall(ContributingNotePause, () => ContributingInAnotherClub.OrNull()?.SetActive(true));

    public void SetClubMemberRequirementText(string text) => clubQuestMemberRequirementText.OrNull()?.Text = Text.Inst.TranslateIfContains(text);

    public void SetNoMoreQuestsResetTimer(TimeSpan remaining) => noMoreQuestsRefreshTimeLeft.OrNull()?.Text = TimeUtils.GetTimeString(remaining);

    public void TurnOffTimer() => timerGrp.OrNull()?.SetActive(false);

    public void SetRewardMultiplier(string text) => rewardCounter.OrNull()?.Text = text;

    public void ShowBoost(QuestDisplaySnapshot? snapshot) => boostTotem.OrNull()?.Snapshot = snapshot;

    public void SetTimer(TimeSpan remaining)
    {
        timerGrp.OrNull()?.SetActive(remaining > TimeSpan.Zero);
        if (remaining > TimeSpan.Zero)
            timeLeft.OrNull()?.Text = TimeUtils.GetTimeString(remaining);
    }

    public void SetHighlighterActive(bool active)
    {
        mainHighlighter.OrNull()?.OverrideSorting = active;
        totemHighlighter.OrNull()?.OverrideSorting = !active;
        infoBubbleHighlighter.OrNull()?.OverrideSorting = !active;
    }

    /// <summary>Each of the three kinds of tributes has a scene of its own.</summary>
    public void SetBackgroundAndTextForClubQTributes(ClubQuestType type)
    {
        defaultBackgroundObj.OrNull()?.SetActive(type == ClubQuestType.Normal);
        clubQuestTributesTrekBgObj.OrNull()?.SetActive(type == ClubQuestType.Trek);
        clubQuestTributesTrapBgObj.OrNull()?.SetActive(type == ClubQuestType.Trapper);
        clubQuestTributesTrialsBgObj.OrNull()?.SetActive(type == ClubQuestType.Trials);
        foreach (var (label, key) in new[] { (trapperText, "cq_trapper"), (trekText, "cq_trek"), (trialsText, "cq_trials") })
            label.OrNull()?.Text = Text.Inst.TranslateIfContains(key, [TributeIcon]);
    }

    public void ResetAll()
    {
        questProgressCtrl.OrNull()?.GameObject.SetActive(false);
        clubQuestProgressCtrl.OrNull()?.GameObject.SetActive(false);
        SetQuestTitle("");
        SetRewardMultiplier("");
        rewardImg.OrNull()?.GameObject.SetActive(false);
        portraitGO.OrNull()?.GameObject.SetActive(false);
        foreach (var button in new[] { confirmBtn, ctaBtn })
            button.OrNull()?.Interactable = true;
        HideContributingInAnotherClub();
    }

    public void SetRewardImage(Sprite? sprite, Material? material)
    {
        if (!rewardImg.Exists())
        {
            HOKU.Error(string.Format(CultureInfo.InvariantCulture, "SetRewardImage error: {0}, {1}, {2}", true, true, true), HOKU.Topic.EVENT_HUB);
            return;
        }
        rewardImg.GameObject.SetActive(true);
        rewardImg.Sprite = sprite;
        if (material != null)
            rewardImg.Material = material;
    }

    public void SetPortrait(string imageId)
    {
        portraitGO.OrNull()?.GameObject.SetActive(true);
        portraitGO.OrNull()?.SetSpriteById(imageId);
    }

    /// <summary>A competition tells its state in words, so its meter moves out of sight.</summary>
    public void SetupForCompetitionQuest(QuestDisplaySnapshot snapshot)
    {
        if (!snapshot.IsCompetitionQuest() || snapshot.GetSpecialEventGoalData() is not GoalSpecialEventData { isRanked: true })
        {
            if (_activeQuestProgressCtrlOriginalPos != Vector2.zero)
                _activeCtrl.OrNull()?.GameObject.RectTransform.AnchoredPosition = _activeQuestProgressCtrlOriginalPos;
            SetEventProgressText("");
            return;
        }
        if (_activeCtrl.OrNull()?.GameObject.RectTransform is { } meter && meter.AnchoredPosition != OutOfSight)
            (_activeQuestProgressCtrlOriginalPos, meter.AnchoredPosition) = (meter.AnchoredPosition, OutOfSight);
        SetEventProgressText(snapshot.GetQuestProgressFromDescStr());
        SetRewardMultiplier("");
        new RankedEventQuestDisplayController(this, RankedEventsConfigDB.Inst, new TextWrapper(), snapshot.goalId).Init();
    }

    /// <summary>A note has no room for the board; it only shows the first prize.</summary>
    public void TurnOnLeaderboardButton(string text)
    {
    }

    /// <inheritdoc cref="TurnOnLeaderboardButton"/>
    public void SetRewardTitle(string text)
    {
    }

    public void CreateAndFlyRewardFx(IInventoryBagView bag, InventoryItemType item)
    {
        if (!rewardFx.Exists())
            return;
        rewardFx.GetComponent<Image>()?.Sprite = rewardImg.OrNull()?.Sprite;
        bag.PlayRewardFlyFx(item, rewardFx, (confirmBtn.OrNull()?.Transform ?? Transform).Position);
    }

    public void CreateAndFlyCoinFx(Transform? destination) => coinFx.OrNull()?.Fly(destination, null, true, null, false, false, null, null, null);

    /// <summary>Beside the note, which falls meanwhile, and not cut off by the row of notes.</summary>
    public void TriggerRewardRisingText(string text)
    {
        if (!risingText.Exists() || GetComponentInParent<EventHubQuestPanelView>() is not { } board)
            return;
        var rising = Instantiate(risingText, board.Transform);
        rising.Transform.Position = Transform.Position;
        rising.GetComponent<RisingTextFX>()!.textField!.Text = text;
    }

    private void Dress(EventHubQuestListItemState state)
    {
        Play(ShowState);
        var (sprite, key, next) = state switch
        {
            EventHubQuestListItemState.Expired => (dismissBtnSprite, "dismiss_text", ExpiredState),
            EventHubQuestListItemState.RewardReady => (collectBtnSprite, "claim", CompletedState),
            EventHubQuestListItemState.NoReward or EventHubQuestListItemState.DenyReward => (dismissBtnSprite, "dismiss_text", CompletedState),
            _ => (null, "", ""),
        };
        // The button lies on it.
        clubQuestMemberRequirementText.OrNull()?.GameObject.SetActive(next == "");
        if (next == "")
            return;
        confirmBtnImage.OrNull()?.Sprite = sprite;
        confirmBtnText.OrNull()?.Text = Text.Inst.TranslateIfContains(key);
        Play(next);
    }
}
