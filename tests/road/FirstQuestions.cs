using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>What every first start asks, and the buttons that lead past it.</summary>
internal static class FirstQuestions
{
    private static readonly string[] Ways = ["agree", "no", "go", "switch"];

    public static Button? Next => SceneManager.Get("BlackScreen")?.Roots.FirstOrDefault(static root => root.Name == "Consents") is { } consents
        ? consents.GetComponentsInChildren<Button>().Where(static button => Ways.Contains(button.Name)).MinBy(static button => Array.IndexOf(Ways, button.Name))
        : null;

    /// <summary>For those who have no mouse.</summary>
    public static void Answer() => Next?.Press();
}
