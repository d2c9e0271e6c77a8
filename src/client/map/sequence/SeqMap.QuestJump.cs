namespace Veylorn;

// The list of characters' quests, from which the player goes straight to a quest's town.
public sealed partial class SeqMap
{
    void SelectCharaQuestJump()
    {
        if (_state == MapSeqState.SelectCharaQuestJump)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        var (before, panel) = (_state, Create<PanelCharaQuestJump>("Map/Panel_CharaQuest", _nullCharaQuest));
        _state = MapSeqState.SelectCharaQuestJump;
        panel.BringIn(chosen =>
        {
            panel.Dismiss(destroy: true);
            // The town may lie on the map of another generation.
            if (chosen)
                SequenceManager.GoToPlace(_currentAreaID, _currentTownID);
            else
                _state = before;
        });
    }
}
