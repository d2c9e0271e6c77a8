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
        _charaQuestJump.BringIn(quest =>
        {
            CloseCharaQuestJump();
            // The way may be refused, and the player goes on here.
            _state = before;
            if (quest is not null)
                SequenceManager.GoToPlace(quest.area_id, quest.place_id);
        });
    }

    void CloseCharaQuestJump()
    {
        _charaQuestJump?.Dismiss(destroy: true);
        _charaQuestJump = null;
    }
}
