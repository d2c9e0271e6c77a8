/*
 * Parallel lookup tables for icon names and plate colours, read with the same index. The five
 * arrays hold six entries each in the same job order, so adding or moving a job means changing all
 * of them together. The arrays are shared and only their references are readonly, so a caller that
 * writes to an element changes it for everyone.
 */
namespace Veylorn;

// How all screens show a job, by JOB_TYPE.
public sealed partial class PanelPartyMenu
{
    public static readonly string[] _jobIconTableNormal =
        ["Main_Icon21_Type01_01", "Main_Icon21_Type02_01", "Main_Icon21_Type03_01", "Main_Icon21_Type04_01", "Main_Icon21_Type05_01", "Main_Icon21_TypeAll_01"];

    public static readonly string[] _jobIconTableSwhite =
        ["Main_Icon_Type_whiteS_01", "Main_Icon_Type_whiteS_02", "Main_Icon_Type_whiteS_03", "Main_Icon_Type_whiteS_04", "Main_Icon_Type_whiteS_05", ""];

    public static readonly string[] _jobIconTableS =
        ["Main_Icon_Type_S_01", "Main_Icon_Type_S_02", "Main_Icon_Type_S_03", "Main_Icon_Type_S_04", "Main_Icon_Type_S_05", ""];

    public static readonly Color[] _jobPlateColTop =
        [new(0.91f, 0.37f, 0.29f), new(0.98f, 0.96f, 0.18f), new(0.71f, 0.20f, 0.93f), new(0.39f, 0.80f, 0.06f), new(0.29f, 0.47f, 1), new(0.5f, 0.5f, 0.5f)];

    /// <summary>
    /// Goes with _jobPlateColTop entry by entry: index 0 pairs a bright red above with a dark red
    /// below.
    /// </summary>
    public static readonly Color[] _jobPlateColBtm =
        [new(0.41f, 0.01f, 0.01f), new(0.48f, 0.36f, 0), new(0.36f, 0.02f, 0.62f), new(0.13f, 0.40f, 0.08f), new(0.06f, 0.21f, 0.57f), new(0, 0, 0)];

    /// <summary>The plate of a slot without a character.</summary>
    public static readonly Color _defJobPlateColTop = new(0.85f, 0.84f, 0.71f), _defJobPlateColBtm = new(0.45f, 0.41f, 0.36f);

    public static readonly Color _leaderTxtColor = new(1, 0.55f, 0.45f), _partyNoTxtColor = new(1, 1, 0.49f);
}
