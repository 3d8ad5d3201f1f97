/// <summary>What a quest pays, and while a boost runs how much more that is.</summary>
public sealed class QuestBoostTotemUi : ValidatedMonoBehaviour
{
    public Animations _Animations = new();
    public BoostUI _BoostUI = new();
    public OlderUI _OlderUI = new();

    /// <summary>The quest to show; null until there is one.</summary>
    public QuestDisplaySnapshot? Snapshot
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public bool IsUsingBoostedUi { get; private set; }

    protected override void OnFirstStep()
    {
        Controllers.QuestBoost.SetEndListener(Apply, false);
        Controllers.QuestBoost.SetStartListener(Apply, false);
    }

    protected override void OnDestroyed()
    {
        Controllers.QuestBoost.SetEndListener(Apply, true);
        Controllers.QuestBoost.SetStartListener(Apply, true);
    }

    private void Apply()
    {
        if (Snapshot is not { } quest)
            return;
        quest.ValidateBoostState();
        // There is only one of each portrait.
        var isBoosted = quest.IsBoosted && quest.rewardType != GoalRewardData.RewardType.PORTRAIT;
        if (isBoosted)
            WriteBoosted(quest);
        if (isBoosted != IsUsingBoostedUi)
            Switch(isBoosted);
    }

    /// <summary>What counts is how much the quest was promised, which the boost's end doesn't take away.</summary>
    private void WriteBoosted(QuestDisplaySnapshot quest)
    {
        var amount = $"{quest.rewardCount * QuestNamespace.Inst.BoostedMultiplier(quest._SlotId!):n0}";
        var isCoins = quest.rewardType == GoalRewardData.RewardType.COINS;
        var words = _OlderUI.TextRewards.OrNull()?.Text ?? "";
        Write(_BoostUI.MultiplierOriginalCoinCost, _OlderUI.TextMultiplier?.Text);
        Write(_BoostUI.RewardOriginalCoinCost, words);
        Write(_BoostUI.MultiplierPerkCoinCost, isCoins ? "" : "x" + amount);
        Write(_BoostUI.RewardPerkCoinCost, isCoins ? $"{amount} {Text.Inst.TranslateIfContains("double_coins")}" : words);
        _BoostUI.MultiplierSlash.OrNull()?.SetActive(!isCoins);
        _BoostUI.CardTypeSlash.OrNull()?.SetActive(!string.IsNullOrWhiteSpace(words));
    }

    private void Switch(bool isBoosted)
    {
        IsUsingBoostedUi = isBoosted;
        foreach (var part in new[] { _OlderUI.BoardReward, _OlderUI.TextMultiplierObject, _OlderUI.TextRewardsObject })
            part.OrNull()?.SetActive(!isBoosted);
        foreach (var part in new[] { _BoostUI.BoardReward, _BoostUI.UpgradeMultiplier, _BoostUI.UpgradeRewards })
            part.OrNull()?.SetActive(isBoosted);
        if (!isBoosted)
            return;
        foreach (var animator in new[] { _Animations.Reward, _Animations.Multiplier })
            AnimatorHelper.PlayAnimation(animator, "PerkBonus_free_coins_show");
    }

    private static void Write(Label? label, string? text) => label.OrNull()?.Text = text ?? "";

    /// <summary>What sets off the boosted reward.</summary>
    public sealed class Animations
    {
        [OptionalReference]
        public Animator? Reward;

        [OptionalReference]
        public Animator? Multiplier;
    }

    /// <summary>What was promised, struck out, and what the boost makes of it. Coins are told in words, all else as a number of pieces.</summary>
    public sealed class BoostUI
    {
        public GameObject? BoardReward;

        [OptionalReference]
        public GameObject? UpgradeMultiplier;

        [OptionalReference]
        public GameObject? UpgradeRewards;

        [OptionalReference]
        public Label? MultiplierOriginalCoinCost;
        public Label? MultiplierPerkCoinCost;

        [OptionalReference]
        public Label? RewardOriginalCoinCost;
        public Label? RewardPerkCoinCost;

        [OptionalReference]
        public GameObject? MultiplierSlash;

        [OptionalReference]
        public GameObject? CardTypeSlash;
    }

    /// <summary>What shows without a boost.</summary>
    public sealed class OlderUI
    {
        public GameObject? BoardReward;

        [OptionalReference]
        public GameObject? TextMultiplierObject;

        [OptionalReference]
        public GameObject? TextRewardsObject;
        public Label? TextMultiplier;

        [OptionalReference]
        public Label? TextRewards;
    }
}
