public partial class AnnouncementCfg
{
    private const string EventHubQuestCommand = "TriggerEventHubQuestFromLiveops";

    private static ITimeUtils Times => Locator.Inst.GetRequiredService<ITimeUtils>();

    /// <summary>The picture behind the panel, in the player's language if there is one.</summary>
    public string BgImgUrl
    {
        get
        {
            var common = bgImgUrlV2 != "" ? bgImgUrlV2 : bgImgUrl;
            // Nothing is kept from this early answer, so a later read can still find the picture
            // in the player's language.
            if (Text.Inst is not { isReady: true } texts)
            {
                HOKU.Warn("defaulting to english announcement bg image bc lang is not known yet.", HOKU.Topic.ANNOUNCEMENT);
                return common;
            }
            var own = texts.currentLanguage switch
            {
                Language.French => bgImgUrl_French,
                Language.German => bgImgUrl_German,
                Language.Italian => bgImgUrl_Italian,
                Language.Spanish => bgImgUrl_Spanish,
                _ => "",
            };
            return own != "" ? own : common;
        }
    }

    /// <summary>A wheel may sell something of its own.</summary>
    public string SpecialOfferGroupId => wheelConfigId != "" && Services.Of<ISpinTheWheelFeatureConfig>() is var wheels && wheels.IsEnabled()
        && wheels.GetConfigFromConfigId(wheelConfigId) is { IsValid: true } wheel ? wheel.specialOfferGroupId : specialOfferGroupId;

    /// <summary>
    /// An end exactly now counts as expired; without an end the pattern fails and the result is
    /// false.
    /// </summary>
    public bool IsExpired => GetEndDateTime() is { } end && end - Times.Now <= TimeSpan.Zero;

    public AnncButtonCfg? ButtonOneCfg => CreateAnnouncementButtonConfig(button_one_id, button_one_param);

    public AnncButtonCfg? ButtonTwoCfg => CreateAnnouncementButtonConfig(button_two_id, button_two_param);

    public AnncButtonCfg? ButtonThreeCfg => CreateAnnouncementButtonConfig(button_three_id, button_three_param);

    /// <summary>
    /// Needs text on both sides of the command name and exactly two quotation marks.
    /// X.TriggerEventHubQuestFromLiveops("goal7") splits into X. and ("goal7"), then at the
    /// quotation marks into three parts with goal7 in the middle. A command that starts with the
    /// name leaves one piece and gives null, as does a null command.
    /// </summary>
    public static string? GetGoalIdFromButtonCommand(string? command) =>
        command?.Split(EventHubQuestCommand, StringSplitOptions.RemoveEmptyEntries).Length == 2 && command.Split('"') is [_, var goalId, _] ? goalId : null;

    /// <summary>
    /// The result may be empty; the controller's panel lookup turns that into its default template.
    /// </summary>
    public string GetTemplateId() => templateIdV2 != "" ? templateIdV2 : rewardMultiplier > 0 ? BOGO_TEMPLATE_ID : templateId;

    /// <summary>
    /// The text is parsed once and kept in _endDateTime, so changing timerEndDate to another date
    /// afterwards has no effect.
    /// </summary>
    public DateTime? GetEndDateTime() =>
        timerEndDate == "" ? _endDateTime : _endDateTime ??= Times.GetDateTimeFromString(timerEndDate, TimeUtils.DefaultTimeZone.Pacific);

    public List<AnncButtonCfg?> GetAnncButtonCfgs() => [ButtonOneCfg, ButtonTwoCfg, ButtonThreeCfg];

    /// <summary>Only the ids count, not whether such buttons exist.</summary>
    public int GetNumButtons() => (button_one_id, button_two_id, button_three_id) switch
    {
        ("", _, _) or (_, "", _) => 1,
        (_, _, "") => 2,
        _ => 3,
    };

    public List<string> GetOfferRewardIds()
    {
        // GetNumButtons gives 1 for an empty first id, so the ids "", "b", "" leave [null] here
        // and the answer is the announcement's own rewardId. The ids "a", "b", "" take two places,
        // and a button that isn't found is dropped.
        var buttons = GetAnncButtonCfgs().Take(GetNumButtons()).ToList();
        return buttons is [null] ? [rewardId] : [.. buttons.OfType<AnncButtonCfg>().Select(static button => button.rewardId)];
    }

    public AnncButtonCfg? CreateAnnouncementButtonConfig(string buttonId, string? param)
    {
        if (buttonId == "")
            return null;
        btnConfigs ??= AnnouncementButtonsCfgCollection.Inst;
        // A button without a command has nothing to fill in and is handed on just as the
        // collection returns it, so callers shouldn't write to it.
        if (btnConfigs.GetAnncButtonCfgFromButtonId(buttonId) is not { btnActionCommand.Length: > 0 } found)
            return btnConfigs.GetAnncButtonCfgFromButtonId(buttonId);
        var button = found.Clone();
        // Written to the clone, so that the collection's command keeps its placeholder for the
        // next announcement with another param.
        button.btnActionCommand = ReplaceAnnouncementButtonActionParams(button.btnActionCommand, param);
        return button;
    }

    public string ReplaceAnnouncementButtonActionParams(string command, string? param) => command.Replace("<param>", param);

    /// <summary>
    /// True where the announcement itself sells, without a first button of its own; one configured
    /// button gives false.
    /// </summary>
    public bool IsSingleButtonOffer() => ButtonOneCfg == null;

    public bool IsExpandedOfferButtonCfgSet() => GetAnncButtonCfgs().Exists(static button => button != null);

    public bool IsBOGOAnnouncementOffer() => rewardMultiplier > 0;

    /// <summary>
    /// Goes by the resolved template: a templateId of WATERFALL_OFFER with a multiplier of 2
    /// resolves to the BOGO template and gives false, unless templateIdV2 names the waterfall.
    /// </summary>
    public bool IsWaterfallOffer() => GetTemplateId() == "WATERFALL_OFFER";

    public bool IsDripOffer() => GetTemplateId() == "DRIP_OFFER";

    public bool IsEndlessOffer() => GetTemplateId() == "ENDLESS_OFFER";

    public bool IsBouncyChestOffer() => BouncyChestManager.IsBouncyChestType(id);

    /// <summary>
    /// A missing campaign or missing data makes the comparison false here and in
    /// IsBogoOfferWithDuration, so the two aren't opposites.
    /// </summary>
    public bool IsBogoOfferWithoutDuration(IDIPSCampaignInstanceData? campaignInstance) =>
        rewardMultiplier > 0 && campaignInstance?.GetICampaignData()?.GetCampaignDuration < 1;

    public bool IsBogoOfferWithDuration(IDIPSCampaignInstanceData? campaignInstance) =>
        rewardMultiplier > 0 && campaignInstance?.GetICampaignData()?.GetCampaignDuration > 0;

    /// <summary>The items themselves change.</summary>
    public List<IRewardItem> GetRewardsForBogoMultiplier(List<IRewardItem> rewardItems)
    {
        // The cast cuts the fraction off: 1.5 times 5 gives 7.
        rewardItems.ForEach(item => item.ChangeAmount((int)(rewardMultiplier * item.GetAmount())));
        return [.. rewardItems];
    }

    /// <inheritdoc cref="GetRewardsForBogoMultiplier"/>
    public List<RewardItem> GetRewardsForBogoMultiplierNoInterfaceType(List<RewardItem> rewardItems)
    {
        // Only the list is new, so a second call multiplies again: 4 at a multiplier of 2 becomes
        // 8, then 16.
        rewardItems.ForEach(item => item.amount = (int)(rewardMultiplier * item.amount));
        return [.. rewardItems];
    }

    /// <summary>Without a kind of its own it belongs to the normal store.</summary>
    public bool IsForStoreType(ShopMainStore.EStoreType storeType) =>
        $"{storeType}" == this.storeType || string.IsNullOrWhiteSpace(this.storeType) && ShopMainStore.IsDefaultStoreType(storeType);

    public IDIPSOfferItem? GetOfferByProductId(string? productId) =>
        SpecialOfferProductGroups.Inst.GetProductGroupById(specialOfferGroupId) is { } group && group.GetFullProductId() == productId ? this : null;
}
