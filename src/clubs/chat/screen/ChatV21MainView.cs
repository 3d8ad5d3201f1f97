/// <summary>The newest form of the chat. Its list knows by itself when to follow.</summary>
public class ChatV21MainView : ChatV2MainView
{
    protected override void OnInputfieldFocused(string text)
    {
    }
}
