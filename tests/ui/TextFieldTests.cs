using Jorn.V1_1;

namespace Tests.UserInterface;

/// <summary>The menu that the right mouse button opens over a text field.</summary>
public sealed class TextFieldTests : IDisposable
{
    private static readonly Vector2 Inside = new(400, 330);

    private readonly HeadlessWindow window = new() { Clipboard = "Moku" };
    private readonly Stage stage;
    private readonly BetterTmpInputField field;

    public TextFieldTests()
    {
        stage = new Stage(window);
        field = stage.Build("""
            <object name="Dialog" anchor="stretch">
              <Canvas sortingOrder="1"/><GraphicRaycaster/>
              <object name="line" template="clubs/field" anchor="bottom-left" anchored="300 300"/>
            </object>
            """).GetComponentInChildren<BetterTmpInputField>()!;
    }

    private static InputFieldContextMenu? Menu => SceneManager.FindComponent<InputFieldContextMenu>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AnEntryDoesItsWorkAndTheFieldGoesOnWithItsEdit()
    {
        var edits = 0;
        field.EditEnded += (_, _) => edits++;
        OpenMenu();
        Choose(Menu!.paste!);
        Assert.Equal(("Moku", true, 0, false), (field.Text, field.IsFocused, edits, Menu.Exists()));

        OpenMenu();
        Choose(Menu!.selectAll!);
        OpenMenu();
        Choose(Menu!.cut!);
        window.Next(static input => input.Typed = "Roko");
        stage.Step(2);
        Assert.Equal(("Roko", "Moku", 0), (field.Text, window.Clipboard, edits));

        OpenMenu();
        stage.Click(new Vector2(1000, 100));
        Assert.Equal((1, false), (edits, Menu.Exists()));
    }

    [Theory]
    [InlineData(ContentType.Standard, true)]
    [InlineData(ContentType.Password, false)]
    public void HiddenLettersCantBeCopied(ContentType type, bool isOffered)
    {
        (field.ContentType, field.Text) = (type, "Secret");
        field.Select();
        field.SelectAll();
        OpenMenu();
        Assert.Equal(isOffered, Menu!.copy!.GameObject.ActiveSelf);
    }

    private void OpenMenu()
    {
        window.Next(static input => input.Pointer = Inside);
        window.Next(static input => input.Buttons[1] = true);
        window.Next(static input => input.Buttons[1] = false);
        stage.Step(5);
    }

    private void Choose(Button entry) => stage.Click(entry.Transform.Position);
}
