/// <summary>One picture of a player, by whichever id of him is known.</summary>
public class ProfilePageUserPic : Component
{
    public Image? userPic;

    private string _fbId = "";
    private string _uuid = "";
    private string _picId = "";

    public static ProfilePageUserPic? Inst => Sole<ProfilePageUserPic>.Inst;

    public string fbId
    {
        get => _fbId;
        set
        {
            if (value == _fbId)
                return;
            _fbId = value;
            GetComponent<UrlToUIImage>().OrNull()?.GetSprite(Services.Of<IFacebookService>().Utils.GetProfileImgUrl(value, "square"),
                photo => Show(photo, null), null, this);
        }
    }

    public string uuid
    {
        get => _uuid;
        set
        {
            if (value == _uuid)
                return;
            _uuid = value;
            ProfilePageNetwork.Inst.GetInfoByPlayerId(value, player =>
            {
                if (player != null && value == _uuid)
                    ShowPortrait(player.picId);
            });
        }
    }

    public string picId
    {
        get => _picId;
        set
        {
            if (value != _picId)
                ShowPortrait(_picId = value);
        }
    }

    protected override void OnCreated() => Sole<ProfilePageUserPic>.Claim(this);

    protected override void OnDestroyed() => Sole<ProfilePageUserPic>.Leave(this);

    private void ShowPortrait(string? id)
    {
        if (ProfilePageData.Inst is { } data)
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(id, sprite => Show(sprite, data.GetMaterial(sprite)), _fbId, this);
    }

    private void Show(Sprite? sprite, Material? material)
    {
        if (userPic.Exists())
            (userPic.Sprite, userPic.Material) = (sprite, material);
    }
}
