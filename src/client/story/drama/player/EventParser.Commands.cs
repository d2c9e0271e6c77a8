/*
 * Turns the words of a script into enum values by their position in a table. The enums and tables
 * are pairs in the same order, so a new command needs an entry at the same place in both. A word
 * that is not in its table gives the table's length, which equals Max as long as the pair has the
 * same number of entries; callers therefore compare with Max to learn that a word is no command.
 */
namespace Veylorn;

// The words of a script. A keyword's place in its table is its value.
public sealed partial class EventParser
{
    public enum CharaPosType { Left, Center, Right, Max }

    /// <summary>
    /// This one has no table of words: ReadLine casts the number in a line's fifth field straight
    /// to it. Scripts hold these numbers, so a new value belongs just before Max; one put further
    /// up would shift the meaning of existing lines. The cast checks no range, so a value outside
    /// the enum can occur.
    /// </summary>
    public enum Window_CommandType { None, Roud, TutorialTofla, FadeFront, Dialog_Fastest, Dialog_Faster, Dialog_Fast, DontClearDialog, ShakeDialog, Max }

    public enum SP_CommandType { Select, SelectA, SelectB, SelectLoop, SelectEnd, Null, Auto, Empty, If, Else, EndIf, Max }

    public enum Normal_CommandType
    {
        BGM, SE, BG, FadeIn, FadeOut, MulCharaOut, Flash, Wait, Effect_Once, Effect_LoopStart, Effect_LoopEnd, Item, ItemBG, ItemOut,
        Quake, QuakeStart, QuakeEnd, Issen, Slash, Claw, Atk, Blow, Steam, Bubble, PastScene, Music, Rain, Snow, DarkAura, Fire, Smoke,
        Heart, HandFlash, BG_Front, BG_Hide, Curtain, Beam, Spark, Spark_Long, Lightning, SandStorm, SnowStorm,
        BgDecoFront_FadeShow, BgDecoFront_FadeHide, BgDecoFront_Show, BgDecoFront_Hide, Max,
    }

    public enum Chara_CommandType
    {
        In, Out, Damage, DeadEnemy, DeadZako, DeadFriend, Shake_V, Shake_H, Shake_Random, SlowSlide_L, SlowSlide_R, FastSlide_L, FastSlide_R,
        Fall, Hide, Show, Near, SlideTo_L, SlideTo_C, SlideTo_R, OutTo_L, OutTo_R, InFrom_L, InFrom_R, JumpIn, Tilt, Hover, CharaColor, Max,
    }

    public enum Tutorial_CommandType
    {
        /// <summary>
        /// The words differ from the names in places: "hold" is HoldDrama and "disableAllInput" is
        /// EnableTouchBlock. Only the position counts.
        /// </summary>
        SetWindowPosition, ExecSeqCommand, SetTutorialTitle, SetPointer, HoldDrama, WaitOnTap, DisableInputExcept, EnableTouchBlock, EnableFadeBG, Max,
    }

    static readonly string[] SpCommand = ["select", "selectA", "selectB", "selectLoop", "selectEnd", "null", "auto", "empty", "if", "else", "endif"];

    static readonly string[] NormalCommand =
    [
        "bgm", "se", "bg", "fadeIn", "fadeOut", "MulCharaOut", "flash", "wait", "effectOnce", "effectLoopStart", "effectLoopEnd", "item", "itemBg", "itemOut",
        "quake", "quakeStart", "quakeEnd", "issen", "slash", "claw", "atk", "blow", "steam", "bubble", "pastScene", "music", "rain", "snow", "dark_aura",
        "fire", "smoke", "heart", "hand_flash", "bg_front", "bg_hide", "curtain", "beam", "spark", "spark_long", "lightning", "sandstorm", "snowstorm",
        "bgdeco_fadeshow", "bgdeco_fadehide", "bgdeco_show", "bgdeco_hide",
    ];

    static readonly string[] CharaCommand =
    [
        "in", "out", "dmg", "dead_enemy", "dead_zako", "dead_friend", "shake_v", "shake_h", "shake_random", "slow_slide_l", "slow_slide_r",
        "fast_slide_l", "fast_slide_r", "fall", "hide", "show", "near", "slide_to_l", "slide_to_c", "slide_to_r", "out_to_l", "out_to_r",
        "in_from_l", "in_from_r", "jump_in", "tilt", "hover", "chara_color",
    ];

    static readonly string[] TutorialCommand =
    [
        "setWindowPosition", "execSeqCommand", "setTutorialTitle", "setPointer", "hold", "waitOnTap", "disableInputExcept", "disableAllInput", "enableFadeBG",
    ];

    public static SP_CommandType IsSpCommand(string word) => (SP_CommandType)IndexIn(SpCommand, word);
    public static Normal_CommandType IsNormalCommand(string word) => (Normal_CommandType)IndexIn(NormalCommand, word);
    public static Tutorial_CommandType IsTutorialCommand(string word) => (Tutorial_CommandType)IndexIn(TutorialCommand, word);
    /// <summary>
    /// Only the part before the first colon is looked up, so an argument may follow: "shake_v:2" is
    /// found as "shake_v" at place 6, which is Shake_V. The other lookups expect the bare word.
    /// </summary>
    public static Chara_CommandType IsCharaCommand(string text) => (Chara_CommandType)IndexIn(CharaCommand, text.Split(':')[0]);

    /// <summary>
    /// An empty or unknown letter gives Max, which is 3 and so one past the three places;
    /// FadeOutAll relies on this to drop words that name no place.
    /// </summary>
    public static CharaPosType GetCharaPosType(string letter) => (CharaPosType)IndexIn(["L", "C", "R"], letter);

    /// <summary>
    /// The comparison is exact, with case: "fadeOut" is found, "fadeout" is not.
    /// </summary>
    static int IndexIn(string[] table, string word) => Array.IndexOf(table, word) is >= 0 and var index ? index : table.Length;
}
