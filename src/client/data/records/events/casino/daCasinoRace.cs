namespace Veylorn;

/// <summary>The tournaments of the racing game.</summary>
public sealed class daCasinoRace
{
    public CasinoRaceData[]? casino_race;

    public void ClearMaster() => casino_race = null;

    public bool IsOpen() => casino_race?.Any(race => race.IsPlayable()) ?? false;

    public CasinoRaceData? getCasinoRaceData(int tournament_id) => casino_race?.FirstOrDefault(race => race.tournament_id == tournament_id);

    /// <summary>The server has said that the tournament is over: this client no longer offers it.</summary>
    public void ClearRaceData(int tournament_id)
    {
        foreach (var race in casino_race ?? [])
            if (race.tournament_id == tournament_id)
                race.end = DataManager.getServerTime() - 1;
    }
}

public sealed class CasinoRaceData
{
    public int tournament_id;
    public int tournament_type;
    public string tournament_name = "";
    public int start, end;
    public int bet_max, bet_min;

    public bool IsPlayable()
    {
        var now = DataManager.getServerTime();
        return start <= now && now < end;
    }
}
