namespace Veylorn;

/// <summary>The card game in which the player guesses whether the next card is higher.</summary>
public sealed class daCasinoHighAndLow
{
    public CasinoHighAndLowData[]? high_and_low;
    public CasinoHighAndLowEntry? entry;
    public CasinoHighAndLowResult? game_result;
    /// <summary>The deck being played.</summary>
    public CasinoHighAndLowData? _currentHighAndLowData;

    public void SetCurrentData(CasinoHighAndLowData? data) => _currentHighAndLowData = data;
    public CasinoHighAndLowData? GetCurrentData() => _currentHighAndLowData;

    public void ClearMaster() => high_and_low = null;

    public void ClearData()
    {
        entry = null;
        game_result = null;
    }

    // The very second in which a deck begins does not open the casino yet, though the deck can be played.
    public bool IsOpen()
    {
        var now = DataManager.getServerTime();
        return high_and_low?.Any(deck => deck.start_time < now && now < deck.end_time) ?? false;
    }

    /// <summary>The server has said that the deck is over: this client no longer offers it.</summary>
    public void SetEndHighAndLowData(int deck_id)
    {
        foreach (var deck in high_and_low ?? [])
            if (deck.deck_id == deck_id)
                deck.end_time = DataManager.getServerTime() - 1;
    }
}

public sealed class CasinoHighAndLowData
{
    public int deck_id;
    public string text = "";
    /// <summary>The prize of each stage.</summary>
    public int[]? rate;
    public int[]? cards;
    public int start_time, end_time;
    public int entry_fee;

    public bool isPlayable()
    {
        var now = DataManager.getServerTime();
        return start_time <= now && now < end_time;
    }
}

public sealed class CasinoHighAndLowEntry
{
    public CasinoHighAndLowCard? own_card;
    public int next_rarity;
    public int stage;
    /// <summary>-1 for none.</summary>
    public int bonus_stage = -1;

    public void ClearBonusData() => bonus_stage = -1;
}

public sealed class CasinoHighAndLowCard
{
    public int cid;
    public string title = "";
    public string name = "";
    public int atk;
    public int rarity;
}

public sealed class CasinoHighAndLowResult
{
    public string result = "";
    public int next_stage;
    public CasinoHighAndLowCard? next_card;
}
