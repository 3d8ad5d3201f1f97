/*
 * Checks that a ClickLock lets one purchase run at a time and opens again whether the purchase
 * throws, finishes or loses the object it runs on. GameHost.Step moves the coroutines on, so what
 * is asserted depends on the steps before it.
 */
using System.Collections;

namespace Tests.Framework;

public sealed class ClickLockTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_second_click_waits_for_the_outcome_of_the_first_whatever_it_is()
    {
        var (screen, purchases) = (new GameObject("screen"), 0);
        var button = new GameObject("buy").AddComponent<BetterButton>();
        var clicks = new ClickLock(button, null);

        IEnumerator Buy(bool fails)
        {
            purchases++;
            yield return 1f;
            if (fails)
                throw new InvalidOperationException("The store is closed");
        }

        Assert.NotNull(clicks.Run(screen, Buy(fails: true)));
        // The refused call must not start its iterator: the body of Buy runs only when it is
        // advanced, so purchases stays at 1.
        Assert.Null(clicks.Run(screen, Buy(fails: false)));
        Assert.False(clicks.TryLock());
        Assert.Equal((1, false), (purchases, button.Interactable));

        host.Step(15);
        Assert.True(button.Interactable);
        clicks.Run(screen, Buy(fails: false));
        // Destroying the screen cuts the second purchase off in its wait, and the lock must still
        // come free.
        GameObject.Destroy(screen);
        host.Step(2);
        Assert.True(clicks.TryLock());
        Assert.Equal(2, purchases);
    }
}
