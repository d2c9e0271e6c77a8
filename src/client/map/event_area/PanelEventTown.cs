using static Veylorn.SeqEventArea;

namespace Veylorn;

/// <summary>What an event area's town has beside the lists of any town: a title in the colours of its kind, and a legend's lottery.</summary>
public sealed class PanelEventTown : Component
{
    /// <summary>The empty line parts its two columns.</summary>
    const string LegendTitle = "L\nE\nG\nE\nN\nD\n \nE\nP\nI\nS\nO\nD\nE", ColumnBreak = "\n \n";
    const string UsualCloth = "Map_TownBanner_01", WhiteCloth = "Map_TownBanner_04";

    [Ui] Label _labelName;
    [Ui] Label[] _labelColumns;
    [Ui] Sprite _nameBase;
    [Ui] SceneObject _nullGachButton;

    ButtonLegendGacha? _legendGachaButton;

    /// <param name="running">None while no event runs there.</param>
    public void CreatePlace(daPlaceInfo place, EventAreaInfo? running, EventAreaType kind)
    {
        var isLegend = kind is EventAreaType.Legend1 or EventAreaType.Legend2;
        var (outline, dye) = TitleColors(kind);
        (_nameBase.SpriteName, _nameBase.Color) = dye is null ? (UsualCloth, Color.White) : (WhiteCloth, Color.Parse(dye));
        (_labelName.Text, _labelName.EffectColor) = (isLegend ? "" : place.GetVerticalName(), Color.Parse(outline));
        foreach (var (column, text) in _labelColumns.Zip(LegendTitle.Split(ColumnBreak)))
            (column.Text, column.EffectColor) = (isLegend ? text : "", _labelName.EffectColor);

        _nullGachButton.Active = isLegend && running is { gacha_id: > 0 };
        if (_nullGachButton.Active)
            (_legendGachaButton ??= Resources.Instantiate<ButtonLegendGacha>("2D/Prefab/Map/Ver3/Town/BtnLegendGachya", _nullGachButton))?.Initialize(running!.gacha_id);
    }

    /// <summary>The letters are light, so the yellow cloths take a dark outline.</summary>
    static (string Outline, string? Dye) TitleColors(EventAreaType kind) => kind switch
    {
        EventAreaType.Legend1 or EventAreaType.Legend2 or EventAreaType.Past => ("A04800", "FFC000"),
        EventAreaType.GrandSaga => ("9E6C00", "FFFFFF"),
        EventAreaType.MiraEpisode => ("7822B4", "5040FF"),
        EventAreaType.Anniversary => ("7C0000", "960000"),
        _ => ("000F2B", null),
    };
}
