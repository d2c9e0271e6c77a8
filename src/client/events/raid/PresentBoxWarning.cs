namespace Veylorn;

/// <summary>Warns of a present box that a boss's rewards might overfill.</summary>
static class PresentBoxWarning
{
    /// <returns>The warning, if one is due; without one it goes on at once.</returns>
    public static PanelCommonDialog? Before(PresentCommonUtil.CheckBoxSizeType type, SceneObject parent, Action goOn)
    {
        if (PresentCommonUtil.IsCloseToBoxSizeLimit(type))
            return PresentCommonUtil.ShowBoxOverflowWarning(yes =>
            {
                if (yes && parent)
                    goOn();
            }, type, parent, overWebWindow: false);
        goOn();
        return null;
    }
}
