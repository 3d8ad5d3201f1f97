// What the profile shows.
public partial class PlayerProfileView
{
    public void ShowPortrait(string? picId, Sprite? sprite, bool isMvp)
    {
        protraitBtnRoot!.SetActive(sprite != null);
        UserPortraitUIController.SetSpriteWithGO(protraitBtnRoot, sprite, picId, true, false, false, isMvp);
    }

    public void ShowName(string name) => nameInputField?.SetTextUnlessFocused(name);

    public void ShowClub(ClubModel club)
    {
        clubInfoBubble?.GameObject.SetActive(true);
        clubName?.Text = club.name;
        clubImage?.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubImage?.GameObject.SetActive(clubImage.Sprite != null);
    }

    public void ShowProgress(ProfileProgress progress)
    {
        ShowCount(goldStarSection, goldStarCount, progress.GoldStars);
        ShowCount(zudizazStarSection, zudizazStarCount, progress.TrailStars);
        mvpCount?.Text = progress.TimesMvp;
        mvpSection?.SetActive(progress.TimesMvp != "");
        (worldName!.Text, levelNumber!.Text) = progress.Place();
    }

    public void ShowRedStars(string stars) => ShowCount(redStarSection, redStarCount, stars);

    private static void ShowCount(GameObject? section, Label? count, string text)
    {
        section?.SetActive(true);
        count?.Text = text == "" ? Nothing : text;
    }
}
