/*
 * Decides which resident speaks alone and runs dialogues between two. Talk1EventLot draws a
 * speaker at intervals and holds its index in _talk1Index until the speaker's callback sets it
 * back to -1. For a dialogue, Talk2EventLot chooses the data, SetTalk2Position places everybody,
 * and Talk2Routine plays the lines; they need to come in that order. _talk2Data marks a dialogue
 * as running, and setting it to null ends it from outside.
 */
namespace Veylorn;

// Who speaks, when, and with whom.
public sealed partial class HeadquartersCharaManager
{
    readonly List<HeadquartersChara> _charaBufferTalk1CharaLot = [];
    HeadquartersDialogueList? _talk2Data;
    int _talk1Index = -1;
    float _talk1EventTime;

    public bool FlagTalkProhibitionPeriod { get; set; }

    public bool ExistTalker() => _talk1Index >= 0;
    public bool IsNextTalker(int index) => ExistTalker() && index == _talk1Index;
    public void EndTalk1Charas() => GetCharaFromIndex(_talk1Index)?.EndTalk1Action();
    public void EndTalk1CharasImmediate() => GetCharaFromIndex(_talk1Index)?.EndTalk1ActionImmediate();

    /// <summary>To be called every frame in which somebody may begin to speak.</summary>
    public bool Talk1EventLot()
    {
        if (FlagTalkProhibitionPeriod || ExistTalker())
            return ExistTalker();
        _talk1EventTime += Time.Delta;
        if (_talk1EventTime < _param.Talk1EventLotTime)
            return ExistTalker();
        _talk1EventTime = 0;
        // The timer is already back at 0, so a failed draw costs a full interval before the next
        // one.
        if (Rng.Value >= _param.Talk1Probability || Talk1CharaLot() is not { } speaker)
            return false;
        _talk1Index = speaker.Index;
        // Until this callback runs, ExistTalker stays true and no other speaker is drawn.
        speaker.ReqTalk1Action(() => _talk1Index = -1);
        return true;
    }

    public bool Talk2EventLot()
    {
        if (Rng.Value <= _param.Talk2Probability)
            _talk2Data = Talk2DataLot();
        return _talk2Data is not null;
    }

    /// <summary>The two stand side by side, half turned to each other; the others keep away.</summary>
    public void SetTalk2Position()
    {
        if (_talk2Data is null)
            return;
        // Clears the marks of where the residents stood, so that their old cells count as free for
        // the new places.
        _area.Clear();
        foreach (var (side, cid) in new[] { _talk2Data.cid, _talk2Data.target_cid }.Index())
            if (GetChara(cid) is { } chara)
            {
                // They would stand inside a piece that the player has put on their place.
                var cell = _area.GetTalk2Index(side);
                Place(chara, _area.IsFree(cell) ? cell : _area.GetInitIndex(1, 0));
                // The first looks along +X and +Z, a heading of 45 degrees, and the second along
                // -X and +Z, a heading of -45.
                chara.SetDirection(new(side == 0 ? 1 : -1, 0, 1));
            }
        var slots = Shuffled(2, _activeCharas.Count - 2);
        foreach (var (chara, slot) in _activeCharas.Where(chara => !IsInDialogue(chara)).Zip(slots))
            Place(chara, _area.GetInitIndex(_activeCharas.Count, slot));
    }

    public IEnumerator Talk2Routine()
    {
        foreach (var chara in _activeCharas)
            if (IsInDialogue(chara))
            {
                chara.GotoTemp();
                chara.DestroyBalloon();
                chara.CreateTalkEffect(left: chara.Cid == _talk2Data!.target_cid);
            }
            else
                chara.StartAction();

        foreach (var line in _talk2Data?.saying ?? [])
        {
            // The dialogue may have been ended during the wait for the line before, while the loop
            // still goes through the old list.
            if (_talk2Data is not { } dialogue)
                break;
            // A line names its speaker by cid, and the listener is the other of the two. If either
            // is not in the room, the line is passed over.
            if (GetChara(line.index) is not { } speaker || GetChara(line.index == dialogue.cid ? dialogue.target_cid : dialogue.cid) is not { } listener)
                continue;
            var isSaid = false;
            // The listener gets the speaker's Talk2Touch, so a tap on either of them cuts the line
            // short.
            listener.ExecListenAction(speaker.Talk2Touch);
            speaker.ExecTalk2Action(line.text, () =>
            {
                isSaid = true;
                listener.EndListenAction();
            });
            // A forced end does not invoke the callback of the line, so the missing data must end
            // the wait too.
            yield return Wait.For(() => isSaid || _talk2Data is null);
        }
        ForceExitTalk2();
        // The two had no wish icon during the dialogue; now that the data is gone they are given
        // one like the others.
        if (SeqHeadquarters.Instance!.IsPresentMode())
            SetIconCharasPresentMode();
        yield return null;
    }

    public void ForceExitTalk2()
    {
        // Must come before the data is set to null, because IsInDialogue reads the two cids from
        // it.
        foreach (var chara in _activeCharas.Where(IsInDialogue))
            chara.ForceExitTalk2Action();
        _talk2Data = null;
    }

    bool IsInDialogue(HeadquartersChara chara) => chara.Cid == _talk2Data?.cid || chara.Cid == _talk2Data?.target_cid;

    HeadquartersChara? Talk1CharaLot()
    {
        _charaBufferTalk1CharaLot.Clear();
        // Residents with a beloved action waiting are left out, as are those whose sayings are
        // hidden or missing.
        _charaBufferTalk1CharaLot.AddRange(_activeCharas.Where(static chara => !SeqHeadquarters.HasBelovedAction(chara.Cid) && chara.GetTalk1Num() > 0));
        return AnyOf(_charaBufferTalk1CharaLot);
    }

    /// <summary>
    /// One hidden partner is enough to drop a dialogue. Without a list, or with none left, the
    /// result is null.
    /// </summary>
    static HeadquartersDialogueList? Talk2DataLot() =>
        AnyOf(DataManager.headquarters.GetTalk2List()?.FindAll(static one => !HeadquartersChara.IsHideTalk(one.cid) && !HeadquartersChara.IsHideTalk(one.target_cid)));

    static T? AnyOf<T>(List<T>? all) where T : class => all is { Count: > 0 } ? all[Rng.Range(0, all.Count)] : null;
}
