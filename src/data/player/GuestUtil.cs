[GameService]
public interface IGuestUtil
{
    string GetGuestUsername();
}

[NotBuilt]
public static partial class GuestUtil
{
    public static string GetGuestUsername() => "";
}
