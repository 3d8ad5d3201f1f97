#if DEBUG
using Tests.Data;

namespace Tests.Tools;

public sealed class DebugPageTests
{
    [Fact]
    public void AFlagIsFoundByItsKeyAndChanged()
    {
        using var game = new DataHost();
        GameContent.Open();
        new GameObject("Touches").AddComponent<EventSystem>();
        FlagInventory.Inst.SetInt("visits", 7, false);
        FlagInventory.Inst.SetString("mood", "calm", false);
        var view = DebugPageView.Open("Flags", new Rect(10, 10, 600, 400), new FlagInventoryDebugMenu().DrawGUI);
        game.Step();

        Type("visits", 0);
        Press("Find Key");
        Assert.Contains("visits: 7", Shown());
        Type("-5", 1);
        Press("Apply Change");
        Assert.Equal(2, FlagInventory.Inst.GetInt("visits", 0));

        Type("mood", 0);
        Assert.DoesNotContain("visits: 2", Shown());
        Press("Find Key");
        Assert.Contains("mood: calm", Shown());
        Type("nowhere", 0);
        Press("Find Key");
        Assert.Contains("Key not found", Shown());
        view.Close();

        string[] Shown() => [.. view.GetComponentsInChildren<Label>().Select(static label => label.Text)];

        void Type(string text, int field)
        {
            view.GetComponentsInChildren<InputField>()[field].Text = text;
            game.Step();
        }

        void Press(string caption)
        {
            view.GetComponentsInChildren<Button>().First(button => button.GetComponentInChildren<Label>()!.Text == caption).Click();
            game.Step();
            game.Step();
        }
    }
}
#endif
