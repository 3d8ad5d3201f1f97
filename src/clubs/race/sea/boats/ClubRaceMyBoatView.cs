/// <summary>The player's club shows at its boat what guards it against the next danger.</summary>
public sealed class ClubRaceMyBoatView : ClubRaceBoatView
{
    private const float Missing = 0.5f;

    public GameObject shieldObj = null!;
    public Image image = null!;

    /// <summary>The club's crest on the sail.</summary>
    public Image mark = null!;

    protected override void OnRefresh()
    {
        mark.Sprite = ClubIconData.Inst?.FindSprite(Services.Of<IClubsCachedDataCenter>().GetMyClub()?.GetIconId()) ?? mark.Sprite;
        var shield = Services.Of<IClubRaceRecommendationEngine>().ShieldForNextHazard(ClubId);
        shieldObj.SetActive(shield != null);
        if (shield == null || UiManager.GetClubShields().Find(one => one.shieldId == shield.shieldId) is not { } stock)
            return;
        image.ShowIfAny(Services.Of<IClubRace_CfgDB_Wrapper>().GetShieldSprite(stock.shieldId)?.sprite);
        image.Color = image.Color with { a = stock.IsOutOfStock ? Missing : 1 };
    }
}
