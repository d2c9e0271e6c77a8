/*
 * Sends the casino's requests and keeps what the screens need from the answers. The race calls
 * with a two-part callback go through SendRace, which hands the caller the answer's raw data
 * beside the result. High and low keeps its round in DataManager.casino._CasinoHighAndLowData:
 * entry and start fill it through TakeHighAndLow, and the end clears it. The roulette fills
 * DataManager.casino.casino_data in the same way.
 */
namespace Veylorn;

// The casino. Its answers bring their nodes even when the server refuses.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The price is worked out here from the configured coin price: at 20 a coin, a num of 5 sends
    /// val=5 and price=100.
    /// </summary>
    public void exchangeCasinoCoin(Action<DP_RESULT> callback, long num) =>
        Send($"/exchange?kind=casino_shop&type=item&id=15&val={num}&price={num * DataManager.config.casino_coin_price}&shop_id=3", callback, mode: DispatchMode.Always);

    // The race's screen reads the whole answer.

    public void getCasinoRacerData(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id) =>
        SendRace($"/casino/racetable?tournament_id={id}", callback);

    public void entryCasinoRacer(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id, string bet) =>
        SendRace($"/casino/raceentry?race_id={id}", callback, new() { { "bet_info", bet } });

    public void finishCasinoRace(Action<DP_RESULT, Dictionary<string, object?>?>? callback, int id) =>
        SendRace($"/casino/raceresult?race_id={id}", callback);

    public void casinoRaceResult() => Send($"/casino/raceresult", null);

    public void getCasinoRaceList(Action<DP_RESULT> callback) => Send($"/casino/raceselect", callback);

    /// <summary>
    /// Lanes and bets travel as repeated form fields in the order given, so two lanes and two bets
    /// make four fields under two names.
    /// </summary>
    public void casinoRaceEntry(Action<DP_RESULT> callback, IEnumerable<int> lane_num, IEnumerable<int> race_bets)
    {
        var form = new WebForm();
        foreach (var lane in lane_num)
            form.Add("lane_num", lane);
        foreach (var bet in race_bets)
            form.Add("race_bets", bet);
        Send($"/casino/raceentry", callback, form: form);
    }

    void SendRace(ApiPath path, Action<DP_RESULT, Dictionary<string, object?>?>? callback, WebForm? form = null)
    {
        // Both lambdas share this variable: the reader stores the data and the callback passes it
        // on. It stays null if no answer was read.
        Dictionary<string, object?>? race = null;
        Send(path, result => callback?.Invoke(result, race), answer => race = answer.Data, form, mode: DispatchMode.Always);
    }

    public void entryCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage) =>
        Send($"/casino/entry_hal?deck_id={id}&stage={stage}", callback, answer => TakeHighAndLow(answer, "entry"), mode: DispatchMode.Always);

    public void startCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage, int high) =>
        Send($"/casino/start_hal?deck_id={id}&stage={stage}&high={high}", callback, answer => TakeHighAndLow(answer, "game_result"), mode: DispatchMode.Always);

    /// <summary>
    /// The readers run even after a refusal, so the key decides: without it the round held so far
    /// stays untouched.
    /// </summary>
    static void TakeHighAndLow(Answer answer, string key)
    {
        if (answer.Has(key))
            answer.Fill(DataManager.casino._CasinoHighAndLowData);
    }

    /// <summary>
    /// The held round is cleared whatever the result, since the mode is Always.
    /// </summary>
    public void endCasinoHighAndLow(Action<DP_RESULT> callback, int id, int stage) =>
        Send($"/casino/end_hal?deck_id={id}&stage={stage}", callback, _ => DataManager.casino._CasinoHighAndLowData.ClearData(), mode: DispatchMode.Always);

    public void startCasinoRoulette(Action<DP_RESULT> callback) =>
        Send($"/casino/roulette", callback, answer =>
        {
            if (answer.Has("lot_data"))
                answer.Fill(DataManager.casino.casino_data);
        }, mode: DispatchMode.Always);
}
