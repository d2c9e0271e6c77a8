/*
 * A tap goes to the challenge area, or opens an error window when the map data holds no such area.
 */
namespace Veylorn;

/// <summary>Leads to the hardest quests.</summary>
public sealed class PanelHomeChallengeQuestButton : Component
{
    const int ChallengeAreaID = 205;

    void OnTouch()
    {
        Sfx.Play("SE_TOUCH");
        if (DataManager.map.getAreaInfo(ChallengeAreaID) is null)
            SequenceManager.SetErrorWindow(null, "現在沒有挑戰任務。", "OK");
        else
            SequenceManager.GoToPlaceWithEventAreaID(ChallengeAreaID, 1, 0);
    }
}
