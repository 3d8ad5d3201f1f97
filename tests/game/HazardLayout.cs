using static Card;

namespace Tests.Game;

/// <summary>Layouts with the hazards that open by steps, and waste cards that fit them.</summary>
internal static class HazardLayout
{
    /// <summary>The hazards lie open in a row, with plain cards above them.</summary>
    public static PlayfieldData Level(params CardType[] hazards)
    {
        var level = new PlayfieldData { Name = "PlayV0002", stockCardCount = 12, cardData = new PlayfieldData.CardData[hazards.Length + 6] };
        for (var i = 0; i < level.cardData.Length; i++)
        {
            var isHazard = i < hazards.Length;
            level.cardData[i] = new PlayfieldData.CardData
            {
                cardPos = new Vector3(-2.1f + 0.7f * (isHazard ? i : i - hazards.Length), isHazard ? 0 : 1, 0.6f),
                cardType = isHazard ? hazards[i] : CardType.Normal,
                auxiliaryDataIndex = 0,
            };
        }
        AddSettings(level);
        // A moku from the stock would change the table, and nothing could be undone.
        level.mokuRedMax = level.mokuBlackMax = level.mokuGoldenMax = level.mokuBlossomMax = level.mokuVolcanoMax = 0;
        return level;
    }

    public static void AddSettings(PlayfieldData level)
    {
        level.multiLockData = [new HazardMultiLock.MultiLockSetting(3, HazardMultiLock.MultiLockReward.MultiLockRewardType.PercentageOfEntryCost)];
        level.crystalHazardData = [new HazardCrystal.CrystalHazardSetting { rewardSettings = new() { percentageOfEntryCost = 25 } }];
    }

    public static Card? Find(CardType type)
    {
        foreach (var card in Lorvane.Inst!.PlayfieldCards().GetPlayableCards().ToArray())
            if (card.cardType == type && (type != CardType.HazardMultiLock || !card.hazardMultiLock!.IsMultiLockUnlocked()))
                return card;
        return null;
    }

    /// <summary>Makes the top of the waste fit the hazard's next step.</summary>
    public static void PutOnWaste(Card hazard)
    {
        var top = Lorvane.Inst!.WastePileCards().TopWasteCard()!;
        (top.faceValue, top.suit) = hazard.cardType switch
        {
            CardType.HazardMultiLock when Array.Find(hazard.hazardMultiLock!.multiLockList!, static one => one.locked) is { } one =>
                one.faceValue == FaceValue.Joker ? (FaceValue.Two, one.suit) : (one.faceValue, Suit.None),
            CardType.HazardCrystal => (FaceValue.Five, Array.Find([Suit.Spade, Suit.Heart, Suit.Club, Suit.Diamond], hazard.hazardCrystal!.IsSuitLocked)),
            CardType.HazardDinoEgg => (FaceValue.Five, hazard.hazardDinoEgg!.GetSuitNeeded()),
            _ => (IncreaseFaceValue(hazard.faceValue), Suit.Club),
        };
        top.Init();
    }
}
