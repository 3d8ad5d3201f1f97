/// <summary>The maker's platform, which counts events and knows the player's profile.</summary>
[NotBuilt]
public partial class BrontalPlatform
{
    public static BrontalPlatform Inst { get; } = new();

    public string UserId { get; protected set; } = "";

    public void SetProfileUserId(string userId) => UserId = userId;
}
