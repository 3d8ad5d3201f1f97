[NotBuilt]
public static partial class GuestHelpers
{
    public static void GetGuestUserData(out string userName, out string password, out string email)
    {
        userName = "";
        password = "";
        email = "";
    }
}
