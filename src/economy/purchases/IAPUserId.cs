public static partial class IAPUserId
{
    public static string UserId { get; set; } = "";
}
