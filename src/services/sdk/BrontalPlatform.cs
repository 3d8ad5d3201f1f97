/// <summary>The maker's platform, which counts events and knows the player's profile.</summary>
[NotBuilt]
public partial class BrontalPlatform
{
    public string UserId { get; protected set; } = "";

    public static BrontalPlatform Instance { get; } = new();

    public void SetProfileUserId(string userId) => UserId = userId;
}
