namespace Veylorn;

/// <summary>The alchemy events, and what the last alchemy brought in one.</summary>
public sealed class daAlchemyEvent
{
    /// <summary>The first one that runs counts.</summary>
    public AlchemyEventData?[]? weapon_compose_event;

    /// <summary>The last alchemy brought an event weapon.</summary>
    public bool isEventWeapon;

    /// <summary>For each card of the last alchemy, whether the event's character presents it.</summary>
    public bool[]? eventWeaponRareList { get; set; }

    public void ClearMaster()
    {
        weapon_compose_event = null;
        isEventWeapon = false;
        eventWeaponRareList = null;
    }

    /// <summary>New events know nothing of what the last alchemy brought.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        Json.ToObject(this, dic);
        (isEventWeapon, eventWeaponRareList) = (false, null);
    }

    public AlchemyEventData? GetNowAlchemyEventData() => weapon_compose_event?.FirstOrDefault(one => one?.IsEvent() ?? false);
    public bool IsOpenEventAlchemyWeapon() => GetNowAlchemyEventData() is not null;

    /// <summary>The event opens alchemy to everyone.</summary>
    public bool IsAnomalyOpen() => Special is { border_quest_check: true };
    public bool IsEventChara() => !string.IsNullOrEmpty(Special?.img_name);
    public bool IsEventCharaComment() => GetNowAlchemyEventData()?.IsEvent(AlchemyEventData.EventType.SpecialEvent) ?? false;
    public bool IsEventRare() => isEventWeapon;
    public bool[]? GetEventRare() => eventWeaponRareList;

    public string? GetImageName() => Special?.img_name?.Split(':')[^1];
    public string? GetEventCharaTextureName() => GetImageName();
    public string GetEventCharaCommentTextureName() => GetImageName() ?? daAlchemy.AlchemyTopBaseCharaTextureName;
    public string GetEventRareTextureName() => GetEventCharaCommentTextureName();

    /// <summary>Where the event's picture lies: everything before its name, or else the usual place.</summary>
    public string GetAlchemyBundlePath(bool isLong) =>
        Special?.img_name?.Split(':') is [.. [_, ..] path, _] ? string.Concat(path)
        : isLong ? daAlchemy.AlchemyAssetBundlePath
        : daAlchemy.AlchemyAssetBundleShortPath;

    public string GetEventCharaCommentContents() => TextOr(Special?.first_message, "武器鍊金活動進行中！");
    public int GetEventCharaCommentNo() => GetNowAlchemyEventData()?.event_id ?? 0;
    public string GetEventRareCommentContents() => TextOr(Special?.hit_message, "這、這是！");
    public string? GetEventRareVoiceName() => Special?.hit_voice;

    AlchemySpecialEvent? Special =>
        GetNowAlchemyEventData() is { } now && now.IsEvent(AlchemyEventData.EventType.SpecialEvent) ? now.collabo : null;

    static string TextOr(string? text, string usual) => string.IsNullOrEmpty(text) ? usual : text.WithLineBreaks();
}
