/// <summary>Tells the more-cards group when the bar has come in.</summary>
public class GameOverGroupAnimEvents : Component
{
    public MoreCardsGrpController moreCardsGrp = null!;

    public void HUD_Bottom_EndGame_Show_Anim_Finished() => moreCardsGrp.HUD_Bottom_EndGame_Show_Anim_Finished();
}
