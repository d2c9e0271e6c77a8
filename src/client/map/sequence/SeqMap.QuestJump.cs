namespace Veylorn;

// The list of characters' quests, from which the player goes straight to a quest's town.
public sealed partial class SeqMap
{
    PanelCharaQuestJump? _charaQuestJump;

    void SelectCharaQuestJump()
    {
        if (_state == MapSeqState.SelectCharaQuestJump)
            return;
        Sfx.Play("SE_TOUCH");
        CreateCharaQuestJump(_state);
    }

    void CreateCharaQuestJump(MapSeqState before)
    {
        (_state, _charaQuestJump) = (MapSeqState.SelectCharaQuestJump, Create<PanelCharaQuestJump>("Map/Panel_CharaQuest", _nullCharaQuest));
        _charaQuestJump.BringIn(chosen =>
        {
            CloseCharaQuestJump();
            if (chosen)
                SelectedCharaQuestJump();
            else
                _state = before;
        });
    }

    /// <summary>The town may lie on the map of another generation.</summary>
    static void SelectedCharaQuestJump() => SequenceManager.GoToPlace(_currentAreaID, _currentTownID);

    void CloseCharaQuestJump()
    {
        _charaQuestJump?.Dismiss(destroy: true);
        _charaQuestJump = null;
    }
}
