/// <summary>The player himself: his name, how far he is, and the stars that he has won.</summary>
public abstract partial class VexoMenuPanel
{
    protected const string GOLD_STAR_INFO_BUBBLE_KEY = "gold_star";
    protected const string ZUDIZAZ_STAR_INFO_BUBBLE_KEY = "zudizaz_star";

    [OptionalReference]
    public Label? progressTextUI;

    [OptionalReference]
    public Label? starCountTextUI;

    [OptionalReference]
    public GameObject? zudizazStarsObj;

    [OptionalReference]
    public Label? zudizazsStarText;

    [OptionalReference]
    public UserPortraitUIController? portrait;

    [OptionalReference]
    public InfoBubbleUICaller? goldStarsInfoBubble;

    [OptionalReference]
    public InfoBubbleUICaller? zudizazStarsInfoBubble;

    public void OnClickGoldStarsButton()
    {
        if (Services.Of<IPlayerInfoUtil>().GetGoldStarCount() != 0)
            goldStarsInfoBubble?.ShowBubbleInfoWithText(GOLD_STAR_INFO_BUBBLE_KEY);
    }

    public void OnClickZudizazStarsButton() => zudizazStarsInfoBubble?.ShowBubbleInfoWithText(ZUDIZAZ_STAR_INFO_BUBBLE_KEY);

    private void ListenToNameField()
    {
        if (tmp_nameInputField.OrNull() is { } field)
            field.EditEnded += (_, end) => new PlayerProfileNameChangeHandler(Services.Of<IGenericDialogManager>(), PlayerData.GetPlayerData())
                .EditPlayerName(field, end == EditEnd.Escape);
    }

    private void ShowOwnProfile()
    {
        var player = PlayerData.GetPlayerData();
        tmp_nameInputField.OrNull()?.SetTextWithoutNotice(player.playerName ?? "");
        portrait.OrNull()?.SetSpriteById(player.picId, isRaycast: false, fbId: player.facebookId);
        var progress = Services.Make<PlayerProfilePlayerProgressController>();
        starCountTextUI?.Text = progress.GetGoldStarProgress() is { Length: > 0 } stars ? stars : "0";
        progressTextUI?.Text = LocalizeProgress(progress.IslandProgress(player));
        var trail = progress.ZudizazsStarProgress();
        zudizazStarsObj.OrNull()?.SetActive(trail != "");
        zudizazsStarText?.Text = trail;
    }
}
