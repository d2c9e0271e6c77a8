namespace Veylorn;

/// <summary>Leads to the hardest quests.</summary>
public sealed class PanelHomeChallengeQuestButton : Component
{
    const int ChallengeAreaID = 205;

    void OnTouch()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SequenceManager.GoToPlaceWithEventAreaID(ChallengeAreaID, 1, 0);
    }
}
