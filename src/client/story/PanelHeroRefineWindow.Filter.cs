/*
 * Tells whether a hero's stories pass a filter: All admits any hero, HOME_00 to HOME_05 admit
 * heroes 0 to 5, None nobody.
 */
namespace Veylorn;

public sealed partial class PanelHeroRefineWindow
{
    /// <summary>Whose stories the chart shows.</summary>
    public enum CallBackType { None, All, HOME_00, HOME_01, HOME_02, HOME_03, HOME_04, HOME_05 }

    public static bool IsHeroConcerned(CallBackType filter, int heroType) =>
        filter == CallBackType.All || filter >= CallBackType.HOME_00 && filter - CallBackType.HOME_00 == heroType;
}
