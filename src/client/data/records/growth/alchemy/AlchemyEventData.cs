using System.Globalization;

namespace Veylorn;

/// <summary>An event with prices, recipes or a character of its own.</summary>
public sealed class AlchemyEventData
{
    public enum EventType { Rarity, WeaponType, Content, Gold, SpecialEvent }

    /// <summary>Server times; the event is over at its end second.</summary>
    public int start, end;

    /// <summary>One bit for each <see cref="EventType"/>.</summary>
    public int event_type;

    /// <summary>Like <see cref="AlchemyData.gold"/>; a 0 leaves the usual price.</summary>
    public int[]? gold;
    public string? text;
    public int event_id;
    public AlchemySpecialEvent? collabo;
    public AlchemyRecipeData?[]? recipe;

    public bool IsEvent() => DataManager.getServerTime() is var now && start <= now && now < end;
    public bool IsEvent(EventType eventType) => IsEvent() && (event_type >> (int)eventType & 1) != 0;

    public int GetEventGold(int rarity) => AlchemyData.GoldOf(gold, rarity);
    public int GetGold(int rarity) => GetEventGold(rarity) is not 0 and var price ? price : DataManager.alchemy.GetBaseGold(rarity);

    public string GetEventText() => text ?? "";
    public string GetEventEndDateText() => Date(end, "M/d HH:mm 為止！");
    public bool IsShowEventRangeDateText() => collabo?.date_show_flag ?? false;
    public string GetEventRangeDateText() => $"{Date(start, "MM/dd HH:mm")} ～ {Date(end, "MM/dd HH:mm")}";
    public int GetEventId() => event_id;

    public AlchemyRecipeData?[]? GetAlchemyEventRecipes() => recipe;
    public int GetValidRecipeNum() => recipe?.Count(one => one?.IsValid() ?? false) ?? 0;

    static string Date(int time, string format) => DataManager.getDateTime(time).ToString(format, CultureInfo.InvariantCulture);
}
