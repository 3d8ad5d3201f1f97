public partial class VexoHud
{
    public GameObject? userPortraitRoot;

    private void SetPlayerPic()
    {
        // The id from the Facebook service wins; the stored one serves only when the service or
        // its SafeUserId is null.
        var player = PlayerData.GetPlayerData();
        SetPlayerPic(player.picId, facebookService?.SafeUserId ?? player.facebookId);
    }

    private void OnSetPortrait(string picId) => SetPlayerPic(picId, PlayerData.GetPlayerData().facebookId);

    private void SetPlayerPic(string? picId, string? fbId)
    {
        // This only warns: the portrait is still set, without a crown.
        if (vexoHudService == null)
            HOKU.Warn("vexoHudService is null!", HOKU.Topic.HUD);
        // The sprite may arrive after the HUD is destroyed, so the callback checks Exists before
        // it touches the portrait root.
        PortraitCollectionData.Inst.OrNull()?.GetSpriteById(picId, sprite =>
        {
            if (this.Exists())
                UserPortraitUIController.SetSpriteWithGO(userPortraitRoot, sprite, picId, withAnim: true, isRaycast: false, addStroke: true,
                    enableCrown: vexoHudService?.IsUserClubMVP() ?? false);
        }, fbId, this);
    }
}
