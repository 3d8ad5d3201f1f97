/*
 * Draws one reward on a card, with its picture, count and title, and starts the burst for coins
 * and gems. SetupGiftCard stores the name and the fly targets, then EnabledTreasureCardGOs hides
 * the earlier content through ResetCard and calls the Enable method for the reward's type. Those
 * methods share Show, ShowPicture and Write, which turn on what ResetCard turned off. The
 * time-lock badge comes last, over the picture of what is inside.
 */
using System.Globalization;
using static PowerUp;
using Reward = ZuvsTreasureCard.ZuvsTreasureCardReward;
using Treasure = ZuvsTreasureCard.ZuvsTreasureCardReward.RewardType;

/// <summary>The card that shows one reward of an opened gift box.</summary>
public partial class GiftCardController : Component
{
    public Image? cardFront;
    public Image? cardBack;
    /// <summary>
    /// Only the Picture of these four materials is used. It is put on cardFront and cardBack as a
    /// sprite.
    /// </summary>
    public Material? defaultCardFrontMat;
    public Material? defaultCardBackMat;
    public Material? fccCardFrontMat;
    public Material? fccCardBackMat;
    /// <summary>
    /// Takes the place of cardBack while the card offers a video.
    /// </summary>
    public GameObject? cardBackRewardVideo;
    public string gemSFX = "SFX_magicExplosion";
    public GameObject? gemBurstPrefab;
    public GameObject? starBurstGO;
    /// <summary>
    /// Active means locked. SetupGiftCard sets it and PlayCoinBurst reads it to hold the coins
    /// back.
    /// </summary>
    public GameObject? lockObj;
    public GameObject? vipPremiumCardFront;
    public GameObject? normalCardFront;
    public TokenFlyOver? flyCoins;
    public GameObject? luauTitleObj;
    public Image? gemImg;
    public Image? boosterImg;
    public Image? coinsImg;
    public Image? wildsImg;
    public Image? rsbImg;
    public Image? freeplayImg;
    public Image? giftboxImg;
    public Image? alohaImg;
    public Image? luauImg;
    public Image? randomBoosterImg;
    public Image? volcanoCardImg;
    public Image? medallionImg;
    public Image? freeplayTimerImg;

    /// <summary>A badge on the picture of what will come later.</summary>
    public Image? timelockImg;
    public Image? undoImg;
    public Image? morecardImg;
    public Image? clubPointBoosterImg;
    public Image? csePointDoublerImg;
    public Image? cseFreeplayImg;
    public Image? csePaidPlayImg;
    public Image? tributeDoublerImg;
    /// <summary>
    /// The count with its sign, such as "x3". It stays hidden for coins, random boosters and the
    /// video card.
    /// </summary>
    public Label? amntTxt;

    /// <summary>The title, or the number of coins.</summary>
    public Label? totalTxt;
    public Sprite? deactivator;

    [OptionalReference]
    public Sprite? defroster;
    public Sprite? fire;
    public Sprite? hook;
    public Sprite? magicEye;
    public Sprite? moreTime;

    [OptionalReference]
    public Sprite? peekABoo;

    [OptionalReference]
    public Sprite? showNTell;
    public Sprite? streakDouble;
    public Sprite? unTrapped;
    public Sprite? waveBreaker;

    [OptionalReference]
    public Sprite? freeplay;

    /// <summary>
    /// Handed to flyCoins with each burst. ShowVideoReward uses it long after set-up, so it is kept
    /// here.
    /// </summary>
    private Transform? parent;
    private Transform? coinImgTrans;
    private Label? coinText;
    private Treasure setReward;
    /// <summary>
    /// The item's own title, which NameOr prefers to the general key. Null or empty means that it
    /// has none.
    /// </summary>
    private string? itemName;
    private bool isTimelock;

    /// <summary>
    /// ResetCard hides exactly these pictures. A new picture that an Enable method turns on must be
    /// added here, or it stays visible when the card is set up for another reward.
    /// </summary>
    private IEnumerable<Image?> Pictures =>
    [
        gemImg, boosterImg, coinsImg, wildsImg, rsbImg, freeplayImg, giftboxImg, alohaImg, luauImg, randomBoosterImg, volcanoCardImg, medallionImg,
        freeplayTimerImg, timelockImg, undoImg, morecardImg, clubPointBoosterImg, csePointDoublerImg, cseFreeplayImg, csePaidPlayImg, tributeDoublerImg,
    ];

    /// <param name="coinTarget">Where coins fly to.</param>
    /// <param name="coinText">The total that they count up.</param>
    public void SetupGiftCard(Reward reward, PowerUpType booster, Sprite? coinIcon, Sprite? giftboxIcon, Transform? parent, Transform? coinTarget,
        Label? coinText, bool isActive, bool isPremium, string? itemName, bool isTimelock, RewardClaimCenterWrapper.RewardSource source)
    {
        (this.parent, this.itemName, coinImgTrans, this.coinText) = (parent, itemName, coinTarget, coinText);
        // An inactive reward is still drawn in full, with the lock over it.
        lockObj.OrNull()?.SetActive(!isActive);
        // The coin and gift box sprites are set whatever the kind is, as the Enable methods only
        // turn the images on and don't choose their sprites.
        coinsImg.OrNull()?.Sprite = coinIcon;
        giftboxImg.OrNull()?.Sprite = giftboxIcon;
        // Must be set before EnabledTreasureCardGOs, which reads it to add the badge. The name and
        // the fly targets are stored above for the same reason.
        this.isTimelock = isTimelock;
        EnabledTreasureCardGOs(reward, booster);
        luauTitleObj.OrNull()?.SetActive(isPremium);
        vipPremiumCardFront.OrNull()?.SetActive(isPremium);
        // The two fronts exclude each other: a premium card shows the VIP front, any other the
        // normal one.
        normalCardFront.OrNull()?.SetActive(!isPremium);
        var isChallenge = source == RewardClaimCenterWrapper.RewardSource.fcc;
        // Both sides are set at each set-up, so a card used for an fcc reward gets its default
        // look back. A missing material clears the sprite.
        cardFront.OrNull()?.Sprite = (isChallenge ? fccCardFrontMat : defaultCardFrontMat)?.Picture;
        cardBack.OrNull()?.Sprite = (isChallenge ? fccCardBackMat : defaultCardBackMat)?.Picture;
    }

    /// <summary>
    /// Hides the pictures and labels but leaves their texts. EnableCseBoosters relies on this when
    /// it takes the old title from totalTxt.
    /// </summary>
    public void ResetCard()
    {
        starBurstGO.OrNull()?.SetActive(false);
        foreach (var picture in Pictures)
            picture.OrNull()?.GameObject.SetActive(false);
        amntTxt.OrNull()?.GameObject.SetActive(false);
        totalTxt.OrNull()?.GameObject.SetActive(false);
    }

    public void EnabledTreasureCardGOs(Reward reward, PowerUpType booster)
    {
        ResetCard();
        // A type without a case, such as Treasure.Count, leaves the card as ResetCard made it,
        // with no picture and no text.
        switch (reward.rewardType)
        {
            case Treasure.Coins: EnableCoinGO(reward); break;
            case Treasure.Wild: EnableWildGO(reward); break;
            case Treasure.RedStarBooster: EnableRsbGO(reward); break;
            case Treasure.LevelBooster: EnableLevelBoosterGO(reward, booster); break;
            case Treasure.RandomBooster: EnableRandomBoosterGO(reward); break;
            case Treasure.Freeplay: EnableFreeplayGO(reward); break;
            case Treasure.Giftbox: EnableGiftboxGO(reward); break;
            case Treasure.Aloha: EnableAlohaGO(reward); break;
            case Treasure.Luau: EnableLuauGO(reward); break;
            case Treasure.FreeplayTimer: EnableFreeplayTimerGO(reward); break;
            case Treasure.GEM: EnableGemCardGO(reward); break;
            case Treasure.VolcanoCard: EnableVolcanoCardGO(reward); break;
            case Treasure.MEDALLION: EnableMedalllionGO(reward); break;
            case Treasure.MoreCardsItem: EnableMoreCardGO(reward); break;
            case Treasure.UndoItem: EnableUndoGO(reward); break;
            case Treasure.ClubPointBooster: EnableClubPointBoosterGO(reward); break;
            case Treasure.RewardVideo: EnableRewardVideoGO(reward); break;
            case Treasure.CsePointsDoubler or Treasure.CseFreeplays or Treasure.CsePaidPlays: EnableCseBoosters(reward); break;
            case Treasure.TributeDoubler: EnableTributeDoubler(reward); break;
        }
        // This runs after the switch because ShowPicture writes setReward as well. The other way
        // round, the kind of the content would replace Timelock.
        if (isTimelock)
            EnableTimelockGO();
    }

    /// <summary>
    /// The grouped number stands where other cards have their title, and there is no separate
    /// count. The burst is started for a locked card too, but PlayCoinBurst then sends nothing.
    /// </summary>
    public void EnableCoinGO(Reward reward)
    {
        ShowPicture(reward, coinsImg);
        Write(totalTxt, reward.coinRewardAmount.Grouped());
        UpdateMgr.Inst.StartSequence(GameObject, PlayCoinBurst(parent));
    }

    public void EnableWildGO(Reward reward) => Show(reward, wildsImg, NameOr("wild"));

    public void EnableRsbGO(Reward reward) => Show(reward, rsbImg, NameOr("rsb"));

    public void EnableLevelBoosterGO(Reward reward, PowerUpType booster)
    {
        // A booster that PictureOf doesn't know keeps the sprite that boosterImg already has.
        if (PictureOf(booster) is { } picture)
            boosterImg.OrNull()?.Sprite = picture;
        // The title comes from the list in the upsell dialog, by the booster's index, and not from
        // itemName. Without the dialog, or with an index outside the list, it is empty.
        Show(reward, boosterImg, LorvaneUpsellPowerDialog.Inst.OrNull()?.powerTitles.ElementAtOrDefault(GetPowerUpIndex(booster)) ?? "");
    }

    /// <summary>
    /// Shows no count, so the title is only translated and not put through the choice of singular
    /// or plural.
    /// </summary>
    public void EnableRandomBoosterGO(Reward reward)
    {
        ShowPicture(reward, randomBoosterImg);
        Write(totalTxt, Text.Inst.TranslateIfContains(NameOr("random_booster")));
    }

    public void EnableFreeplayGO(Reward reward) => Show(reward, freeplayImg, NameOr("freeplay"));

    public void EnableGiftboxGO(Reward reward) => Show(reward, giftboxImg, NameOr("chest"));

    /// <summary>
    /// Points are added to a score, so 50 of them read "+50" instead of "x50".
    /// </summary>
    public void EnableAlohaGO(Reward reward) => Show(reward, alohaImg, NameOr("aloha_points"), "+");

    /// <summary>
    /// The title is fixed, and a name that the item carries is ignored.
    /// </summary>
    public void EnableLuauGO(Reward reward) => Show(reward, luauImg, "Luau");

    public void EnableFreeplayTimerGO(Reward reward) => Show(reward, freeplayTimerImg, NameOr("freeplay_timer"));

    public void EnableGemCardGO(Reward reward)
    {
        Show(reward, gemImg, NameOr("gem"));
        UpdateMgr.Inst.StartSequence(GameObject, PlayGemBurst(parent));
    }

    public void EnableVolcanoCardGO(Reward reward) => Show(reward, volcanoCardImg, "VolcanoCard");

    public void EnableMedalllionGO(Reward reward) => Show(reward, medallionImg, NameOr("medallion"));

    public void EnableMoreCardGO(Reward reward) => Show(reward, morecardImg, "MoreCardsItem");

    public void EnableUndoGO(Reward reward) => Show(reward, undoImg, "UndoItem");

    public void EnableClubPointBoosterGO(Reward reward) => Show(reward, clubPointBoosterImg, NameOr("club_point_booster_card"));

    /// <summary>
    /// The card has no picture or number yet, because the award is written by ShowVideoReward after
    /// the video. As ShowPicture isn't called, setReward is set here.
    /// </summary>
    public void EnableRewardVideoGO(Reward reward)
    {
        setReward = reward.rewardType;
        cardBack.OrNull()?.GameObject.SetActive(false);
        cardBackRewardVideo.OrNull()?.SetActive(true);
    }

    /// <summary>Without a name the title keeps its earlier text.</summary>
    public void EnableCseBoosters(Reward reward) => Show(reward, reward.rewardType switch
    {
        Treasure.CsePointsDoubler => csePointDoublerImg,
        Treasure.CseFreeplays => cseFreeplayImg,
        _ => csePaidPlayImg,
    }, NameOr(totalTxt.OrNull()?.Text ?? ""));

    public void EnableTributeDoubler(Reward reward) => Show(reward, tributeDoublerImg, "tribute_doubler");

    public void EnableTimelockGO()
    {
        setReward = Treasure.Timelock;
        timelockImg.OrNull()?.GameObject.SetActive(true);
    }

    /// <summary>
    /// Setting the text alone wouldn't be enough, since ResetCard has turned the labels off. A
    /// label that the prefab lacks is skipped.
    /// </summary>
    private static void Write(Label? label, string text)
    {
        if (!label.Exists())
            return;
        label.Text = text;
        label.GameObject.SetActive(true);
    }

    /// <summary>
    /// The same amount gives the count and the form of the title: 3 wilds show "x3" and the title
    /// for many. The count is formatted without regard to the player's culture.
    /// </summary>
    private void Show(Reward reward, Image? picture, string title, string sign = "x")
    {
        ShowPicture(reward, picture);
        Write(amntTxt, sign + reward.coinRewardAmount.ToString(CultureInfo.InvariantCulture));
        Write(totalTxt, Text.Inst.OneOrMany(title, reward.coinRewardAmount));
    }

    private void ShowPicture(Reward reward, Image? picture)
    {
        setReward = reward.rewardType;
        picture.OrNull()?.GameObject.SetActive(true);
    }

    private string NameOr(string key) => string.IsNullOrEmpty(itemName) ? key : itemName;

    /// <summary>
    /// The sprite names don't all follow the boosters: SunShine shows streakDouble, TouristMap
    /// unTrapped and DynamiteDiffuser deactivator. Null tells EnableLevelBoosterGO to leave the
    /// picture alone.
    /// </summary>
    private Sprite? PictureOf(PowerUpType booster) => booster switch
    {
        PowerUpType.MoreTime => moreTime,
        PowerUpType.MagicEye => magicEye,
        PowerUpType.SunShine => streakDouble,
        PowerUpType.TouristMap => unTrapped,
        PowerUpType.Hook => hook,
        PowerUpType.DynamiteDiffuser => deactivator,
        PowerUpType.WaveBreaker => waveBreaker,
        PowerUpType.ASongOfIceAndFire => fire,
        _ => null,
    };
}
