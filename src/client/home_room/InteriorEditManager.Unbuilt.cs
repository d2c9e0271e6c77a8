/*
 * Offers the furniture editor's instance and the text form of an elevation; its other methods only
 * log.
 */
namespace Veylorn;

/// <summary>Places and moves furniture.</summary>
[Unbuilt("the editing")]
public sealed partial class InteriorEditManager : Component
{
    public static InteriorEditManager? Instance { get; private set; }

    /// <summary>
    /// Shows one or two decimals, with a point in any locale: 1 becomes 1.0 and 1.25 stays 1.25.
    /// </summary>
    public static string InteriorElevationToString(float elevation) => elevation.ToString("0.0#", System.Globalization.CultureInfo.InvariantCulture);

    public void SetEnable(bool on) => Log.Unbuilt();
    public void InteriorFirstSetting(int groupId, int variationId) => Log.Unbuilt();
}
