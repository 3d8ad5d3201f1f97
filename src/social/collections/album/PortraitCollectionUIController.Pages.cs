/*
 * Turns the album one page at a time with the help of a flipper page. Turn checks the bounds,
 * moves currentPageIndex and starts DoTurnPage, which fills the flipper's two sides and one fixed
 * page, waits for the exit animation and only then fills the other fixed page. While
 * isPageFlipping is set, a further click starts no new turn but jumps to the exit state, the very
 * state that the running sequence waits for.
 */
using System.Collections;

// Turning the pages.
public partial class PortraitCollectionUIController
{
    private bool isPageFlipping;
    private string pageAnimSuffix = "";

    /// <summary>Wired to the button.</summary>
    public void NextPage() => Turn(1);

    /// <inheritdoc cref="NextPage"/>
    public void PreviousPage() => Turn(-1);

    private static string TitleOf(CollectionData collection) => Text.Inst.TranslateIfContains(collection.titleStrId);

    private void ShowPageNumber()
    {
        pageNumber!.Text = $"{currentPageIndex + 1}/{NumCollections}";
        pageLeftBtn!.Interactable = currentPageIndex < NumCollections - 1;
        pageRightBtn!.Interactable = currentPageIndex > 0;
    }

    /// <summary>Who can't wait for a page hurries it.</summary>
    private void Turn(int step)
    {
        // With 5 collections, index 4 and a step of 1 give 5, which is out of range, so the click
        // does nothing.
        if (!isInitialized || currentPageIndex + step < 0 || currentPageIndex + step >= NumCollections)
            return;
        if (isPageFlipping)
        {
            flipperAnimator!.Play("pageExit_" + pageAnimSuffix);
            return;
        }
        var left = Current;
        // Moved before the sequence starts, so Current already means the new page, while left
        // keeps the old one.
        currentPageIndex += step;
        pageAnimSuffix = step > 0 ? "left" : "right";
        UpdateMgr.Inst.StartSequence(GameObject, DoTurnPage(left, Current, step > 0));
    }

    /// <summary>The page that turns shows the side that goes, and at its back the one that comes.</summary>
    private IEnumerator DoTurnPage(CollectionData left, CollectionData next, bool isForward)
    {
        isPageFlipping = true;
        // Must come before the fixed pages are filled anew, since it marks the items that they
        // hold at this moment.
        MarkPortraitsAsViewedOnPage();
        ShowPageNumber();
        var (going, coming, uncovered, covered) = isForward ? (flipperRightPage!, flipperLeftPage!, rightPage!, leftPage!) : (flipperLeftPage!, flipperRightPage!, leftPage!, rightPage!);
        flipperPage!.SetActive(true);
        flipperAnimator!.Play("pageInit_" + pageAnimSuffix);
        going.Show(left, IsOthersDone, true);
        coming.Show(next, IsOthersDone, true);
        uncovered.Show(next, IsOthersDone, false);
        flipperAnimator.Play("pageShow_" + pageAnimSuffix);
        Jukebox.InstNoCreate?.PlaySFX("SFX_slideOpen");
        while (flipperAnimator.Exists() && !AnimatorHelper.IsAnimationStatePlaying(flipperAnimator, "pageExit_" + pageAnimSuffix))
            yield return null;
        // This side keeps the old collection until the turn is over; filled earlier, it would
        // change in plain view.
        covered.Show(next, IsOthersDone, false);
        collectionTitle!.Text = TitleOf(next);
        SelectPortraitItem(leftPage!.First);
        flipperPage.SetActive(false);
        UpdatePortraitAnimations();
        isPageFlipping = false;
        UIAnalyticHelper.SendLegacyUIEvent("portrait", "portrait_page_shown", next.goalId);
    }
}
