using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>Starts the gate's one battle, which the party fights without a helper.</summary>
public sealed class PanelDuelGateQuestSelect : DuelGatePanelAbstract
{
    [Ui] DuelGateQuestItem _questItem;
    [Ui] Label _apLabel;

    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.QuestSelect;

    protected override void Fill()
    {
        var quest = DataManager.quest.findDigest(QuestId);
        _apLabel.Text = $"AP {quest?.stamina ?? 0}";
        _questItem.SetQuestNo(1);
        _questItem.SetQuestName(quest?.name ?? "-");
        _questItem.SetQuesPowerVal(quest?.difficulty ?? 0);
    }

    void OnTouchHelp() => Open(DispHelpWebView_QuestSelect);

    void OnTouchQuest()
    {
        PlaySE();
        // Quest, party and helper of the last battle on the map are still there.
        (DataManager.clientData.selectedQuestDigest, DataManager.battle.selectedHelper, DataManager.battle.partyIdx) = (DataManager.quest.findDigest(QuestId), null, PartyIndex);
        MapCommonUtil.ExecQuestRequest(QuestType.Free, QuestId, PartyIndex, () =>
        {
            DataManager.battle.start(BattleMode.DuelGate);
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.Battle);
        }, null);
    }
}
