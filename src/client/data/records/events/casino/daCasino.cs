namespace Veylorn;

/// <summary>The casino's games, each in a store of its own, and the roulette that fills up by playing them.</summary>
public sealed class daCasino
{
    public enum TARouletteType { Gold, Silver, Bronze, Max }

    /// <summary>Segments of the roulette's gauge.</summary>
    const int GageSegments = 8;

    public readonly daCasinoTimeAttack time_attack = new();
    public readonly daCasinoRace _CasinoRaceData = new();
    public readonly daCasinoHighAndLow _CasinoHighAndLowData = new();
    public readonly CasinoBasicData casino_data = new();
    public int roulette_point;

    public void ClearMaster()
    {
        _CasinoRaceData.ClearMaster();
        _CasinoHighAndLowData.ClearMaster();
    }

    /// <summary>Reads the games; one that the table leaves out is closed, one that it names without content spoils the table.</summary>
    public void CreateMaster(Dictionary<string, object?> data)
    {
        (string Key, string Failure)[] games =
            [("casino_race", "賭場比賽訊息異常"), ("high_and_low", "賭場High and Low訊息異常"), ("casino_roulette", "轉盤訊息異常")];
        foreach (var (key, failure) in games)
            if (data.GetValueOrDefault(key, "") is null)
                throw new InvalidDataException($"{failure} -{Json.Serialize(data)}");

        _CasinoRaceData.casino_race = Json.ReadRows<CasinoRaceData>(data, "casino_race");
        _CasinoHighAndLowData.high_and_low = Json.ReadRows<CasinoHighAndLowData>(data, "high_and_low");
        if (data.ContainsKey("casino_roulette"))
            Json.ReadRow(casino_data, data);
    }

    public bool isCasinoOpen(CasinoType type) => time_attack.isCasinoOpen(type) || _CasinoRaceData.IsOpen() || _CasinoHighAndLowData.IsOpen();

    public CasinoType getCasinoType() => SeqMap.isPresonCasinoTown ? CasinoType.Preson : CasinoType.Normal;

    public float GetRouletteGageRate() => roulette_point / (float)DataManager.config.casino_roulette_border;
    public float GetRouletteGageNum() => Math.Min(GageSegments, GetRouletteGageRate() * GageSegments);
    public bool IsGageMax() => roulette_point >= DataManager.config.casino_roulette_border;

    public static bool IsEqualRouletteType(RouletteType rouletteType, TARouletteType taRouletteType) => (rouletteType, taRouletteType) is
        (RouletteType.ROULETTE_TYPE_GOLD, TARouletteType.Gold)
        or (RouletteType.ROULETTE_TYPE_SILVER, TARouletteType.Silver)
        or (RouletteType.ROULETTE_TYPE_BRONZE, TARouletteType.Bronze);
}

/// <summary>The casino of the prison town has quests of its own.</summary>
public enum CasinoType { Normal, Preson, Max }

public enum RouletteType
{
    ROULETTE_TYPE_NONE,
    ROULETTE_TYPE_GOLD,
    ROULETTE_TYPE_SILVER,
    ROULETTE_TYPE_BRONZE,
    ROULETTE_TYPE_MINI,
    ROULETTE_TYPE_MAX,
}
