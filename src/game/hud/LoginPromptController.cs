[NotBuilt]
public partial class LoginPromptController : Component
{
    public void ShowButton()
    {
    }

    public void HideButton()
    {
    }

    public void HideWithAnim()
    {
    }
}
