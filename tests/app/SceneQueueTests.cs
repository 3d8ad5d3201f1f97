using Tests.Framework;

namespace Tests.App;

public sealed class SceneQueueTests
{
    /// <summary>Only who asks for something impossible at once hears so. Later there is nobody to tell, and others wait behind it.</summary>
    [Fact]
    public void WhatFailsLaterHoldsUpNoOther()
    {
        using var game = new GameHost();
        SceneManager.Source = static name => name == "missing" ? null : [new GameObject(name, false, null)];
        try
        {
            using var scenes = new EngineSceneManagerImpl();
            scenes.SceneLoaded += static (_, _) => throw new InvalidOperationException("somebody who listens");
            Assert.Throws<ArgumentException>(() => scenes.LoadScene("missing", LoadSceneMode.Additive));
            var waits = new[] { "beach", "missing", "harbour" }.Select(name => scenes.LoadSceneAsync(name, LoadSceneMode.Additive)).ToArray();
            game.Step(10);
            Assert.All(waits, static wait => Assert.True(wait.isDone));
            Assert.NotNull(scenes.GetSceneByName("harbour"));
        }
        finally
        {
            SceneManager.Source = Resources.Scene;
        }
    }
}
