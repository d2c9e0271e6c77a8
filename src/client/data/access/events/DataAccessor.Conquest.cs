/*
 * Sends the conquest's requests, from joining to ending the night. Apart from conquestTry, which
 * is given its id, the calls that name a conquest take it from the held state, so that state must
 * be loaded first. Prepare and withdraw also need a chosen base in conquest.execCurrent, and both
 * note that base through NoteBase when the answer is read.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// The conquest outside its battles.
public sealed partial class DataAccessor
{
    public void conquestInit(Action<DP_RESULT> callback) => Send($"/subjugation/init", callback);

    public void conquestCheck(Action<DP_RESULT> callback) => Send($"/subjugation/check_participant?jid={CurrentConquest}", callback);

    public void conquestTry(Action<DP_RESULT> callback, int conquest_id, int expendition_cnt, int brave) =>
        Send($"/subjugation/try?jid={conquest_id}&ecnt={expendition_cnt}&brave={brave}", callback);

    /// <summary>Prepares the attack on the chosen base.</summary>
    public void execConquestPrepare(Action<DP_RESULT> callback) =>
        Send($"/subjugation/prepare?jid={conquest.data!.subjugation_id}&bid={conquest.execCurrent!.base_id}", callback, NoteBase);

    public void execConquestWithdraw(Action<DP_RESULT> callback) =>
        Send($"/subjugation/withdraw?jid={conquest.data!.subjugation_id}&bid={conquest.execCurrent!.base_id}", callback, NoteBase);

    /// <summary>
    /// The chosen base may be gone by the time the answer is read; the id noted earlier is then
    /// written back, so it is not lost.
    /// </summary>
    static void NoteBase(Answer answer) => conquest.setPreBattleBaseId(conquest.execCurrent?.base_id ?? conquest.getPreBattleBaseId());

    /// <summary>Ends the night at once.</summary>
    public void conquestDawn(Action<DP_RESULT> callback, ITEMUSE_TYPE type, int item) =>
        Send($"/subjugation/dawn?jid={conquest.data!.subjugation_id}&type={type}{ItemFor(type, item):item_id}", callback);

    public void conquestProceed(Action<DP_RESULT> callback, int brave) =>
        Send($"/subjugation/proceed?jid={conquest.data!.subjugation_id}&brave={brave}", callback);
}
