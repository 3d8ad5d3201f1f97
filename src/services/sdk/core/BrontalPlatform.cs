/// <summary>The maker's platform, which counts events and knows the player's profile.</summary>
[NotBuilt]
public partial class BrontalPlatform
{
    public string UserId { get; protected set; } = "";

    public static BrontalPlatform Instance { get; } = new();

    /// <summary>None until the platform knows the device.</summary>
    public string? DeviceToken { get; protected set; }

    public void SetProfileUserId(string userId) => UserId = userId;
}
