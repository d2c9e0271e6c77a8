/*
 * Sends the casino's requests: coin purchases, races, the high-and-low card game and the roulette.
 * Races hand the raw answer to their screen through Race, while the card game and the roulette
 * copy answers into records of the shared casino store. The card game uses one record from its
 * entry to its end, where it is cleared. The older race calls at the end use Send's default mode
 * instead of DispatchMode.Always.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// The casino's games. Their records come with every answer, also with a refusal.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The price sent is the total: 10 coins at a configured price of 20 give val=10 and price=200.
    /// </summary>
    public void exchangeCasinoCoin(Action<DP_RESULT> callback, long num) =>
        Send($"/exchange?kind=casino_shop&type=item&id=15&val={num}&price={num * config.casino_coin_price}&shop_id=3", callback, mode: DispatchMode.Always);

    public void getCasinoRacerData(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id) =>
        Race($"/casino/racetable?tournament_id={id}", callback);

    /// <param name="bet">The bets, as the race's screen writes them.</param>
    public void entryCasinoRacer(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id, string bet) =>
        Race($"/casino/raceentry?race_id={id}", callback, new() { { "bet_info", bet } });

    public void finishCasinoRace(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id) =>
        Race($"/casino/raceresult?race_id={id}", callback);

    /// <summary>The race's screen reads the answer itself.</summary>
    void Race(ApiPath path, Action<DP_RESULT, Dictionary<string, object?>?>? callback, WebForm? form = null)
    {
        // Both lambdas share this variable, so the answer step has to run before the callback;
        // without an answer the screen gets null.
        Dictionary<string, object?>? data = null;
        Send(path, result => callback?.Invoke(result, data), answer => data = answer.Data, form, mode: DispatchMode.Always);
    }

    public void entryCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage) =>
        Send($"/casino/entry_hal?deck_id={id}&stage={stage}", callback, answer => FillFrom(answer, "entry", casino._CasinoHighAndLowData), mode: DispatchMode.Always);

    /// <param name="high">1 for a higher card.</param>
    public void startCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage, int high) =>
        Send($"/casino/start_hal?deck_id={id}&stage={stage}&high={high}", callback, answer => FillFrom(answer, "game_result", casino._CasinoHighAndLowData), mode: DispatchMode.Always);

    /// <summary>
    /// Empties the game's record without looking at the result.
    /// </summary>
    public void endCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage) =>
        Send($"/casino/end_hal?deck_id={id}&stage={stage}", callback, _ => casino._CasinoHighAndLowData.ClearData(), mode: DispatchMode.Always);

    public void startCasinoRoulette(Action<DP_RESULT> callback) =>
        Send($"/casino/roulette", callback, answer => FillFrom(answer, "lot_data", casino.casino_data), mode: DispatchMode.Always);

    /// <summary>
    /// The key only decides whether to copy: Fill reads the top level of the answer, not the object
    /// under the key. Without the key the record keeps its former values.
    /// </summary>
    static void FillFrom(Answer answer, string key, object record)
    {
        if (answer.Has(key))
            answer.Fill(record);
    }

    // The first form of the race, which the server still knows.
    public void getCasinoRaceList(Action<DP_RESULT> callback) => Send($"/casino/raceselect", callback);

    public void casinoRaceEntry(Action<DP_RESULT> callback, IEnumerable<int> lane_num, IEnumerable<int> race_bets)
    {
        // Lanes 1 and 3 with bets 10 and 20 add lane_num twice, then race_bets twice, each in list
        // order.
        var form = new WebForm();
        foreach (var lane in lane_num)
            form.Add("lane_num", lane);
        foreach (var bet in race_bets)
            form.Add("race_bets", bet);
        Send($"/casino/raceentry", callback, form: form);
    }

    public void casinoRaceResult() => Send($"/casino/raceresult", null);
}
