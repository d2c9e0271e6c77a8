/*
 * Shows a unit's picture, title and skill text while one clip sweeps across. The Set methods pick
 * a look, a picture and words and hand them to PlayCutIn, which fills the panel, notes the real
 * time and asks the battle GUI to give way. OnFrame samples the clip by the time passed since
 * then; at its length it hides the panel, gives the GUI back and resets the zoom. Whether a cut-in
 * is running is told by the clip's object being active.
 */
using TextureType = Veylorn.CharaTexManager.TextureType;

namespace Veylorn;

/// <summary>Stops the battle for a moment to show who uses a skill. Its clips run on real time, since game time stands still.</summary>
public sealed class PanelSpSkillCutIn : Component
{
    /// <summary>
    /// Cast to an index into Looks, so a new member needs its row at the same place.
    /// </summary>
    public enum CutinType { Normal, UnionOrder, UnionSkill, Sympathy, KSympathy, SSympathy }

    const string Sweep = "Special_1";

    /// <summary>By <see cref="CutinType"/>; a plain skill has its name for a title.</summary>
    static readonly (string Plate, string Title)[] Looks =
    [
        ("btl_gui_cutin_charaplate_01", ""), ("btl_gui_cutin_charaplate_05", "UNION ORDER"), ("btl_gui_cutin_charaplate_05", "UNION SKILL"),
        ("btl_gui_cutin_charaplate_02", "SYMPATHY"), ("btl_gui_cutin_charaplate_03", "K-SYMPATHY"), ("btl_gui_cutin_charaplate_04", "S-SYMPATHY"),
    ];

    /// <summary>For chains of two to five.</summary>
    static readonly string[] ChainSigns = ["btl_gui_Logo_1st_01", "btl_gui_Logo_2nd_01", "btl_gui_Logo_3rd_01", "btl_gui_Logo_MAX_01"];

    [Ui] ClipPlayer _cutInAnim;
    [Ui] Sprite _plate, _chainNum;
    [Ui] Picture _chara, _secondChara;
    [Ui] Picture[] _allies;
    [Ui] Label _title, _textLabel;
    [Ui] SceneObject _nullText, _nullChain, _waves;

    double _animStartTime;

    static InterfaceManager Hub => InterfaceManager.Get()!;

    public bool IsCutInEnd() => !_cutInAnim.Object.Active;

    /// <summary>
    /// The first flag found wins, and a null pattern has none. UnionSkill is not among the answers;
    /// SetUnionSkillCutIn asks for it directly.
    /// </summary>
    public static CutinType LookOf(BattleBossPattern? pattern) =>
        pattern.HasFlag(BOSS_PATTERN_FLAG.UNION_ORDER) ? CutinType.UnionOrder
        : pattern.HasFlag(BOSS_PATTERN_FLAG.SSYMPATHY_FLAG) ? CutinType.SSympathy
        : pattern.HasFlag(BOSS_PATTERN_FLAG.KSYMPATHY_FLAG) ? CutinType.KSympathy
        : pattern.HasFlag(BOSS_PATTERN_FLAG.SYMPATHY_FLAG) ? CutinType.Sympathy : CutinType.Normal;

    /// <summary>A unit's own skill. A pattern with a name brings words of its own, and may bring a picture.</summary>
    public void SetCutIn(BattleParam param, int chainNum, BattleBossPattern? pattern)
    {
        // A pattern without a name is dropped whole, so text and picture both come from the unit.
        var named = pattern is { skillname.Length: > 0 } ? pattern : null;
        PlayCutIn(CutinType.Normal, PictureOf(named, param), named?.skilltext ?? param.skillText, chainNum);
    }

    public void SetSympathyCutIn(CharaBehavior unit, int chainNum, BattleBossPattern? pattern, int skillCost, CutinType look)
    {
        // Text and picture are chosen apart here: a pattern may bring one and leave the other to
        // the unit.
        var text = pattern is { skilltext.Length: > 0 } ? pattern.skilltext : unit._param.skillText;
        PlayCutIn(look, PictureOf(pattern, unit._param), text, chainNum, allies: JoiningAllies(unit, skillCost));
    }

    public void SetUnionOrderCutIn(int cid, string text, int chainNum) => PlayCutIn(CutinType.UnionOrder, cid, text, chainNum);

    static int PictureOf(BattleBossPattern? pattern, BattleParam param) => pattern is { textureId: not 0 } ? pattern.textureId : param.cid;

    public void SetDenjuCutIn(BattleParam param, int chainNum, int teacherId) =>
        PlayCutIn(CutinType.Normal, param.cid, param._CharaParameter?.dsptext ?? "", chainNum, teacherId);

    public void SetUnionSkillCutIn(int cid, string text, int chainNum, int orderCharaId) => PlayCutIn(CutinType.UnionSkill, cid, text, chainNum, orderCharaId);

    static int[] JoiningAllies(CharaBehavior attacker, int skillCost)
    {
        var party = PlayerManager.Get();
        // The party is told of this attacker before the two questions below are put to it.
        party?.preUpdateSympathyyAbility(attacker);
        return party is not { IsSympathyAbilityParty: true } ? []
            : [.. Arena.Units(eCharaType.PLAYER).Where(unit => unit != attacker && unit.IsAlive && party.checkHaveSympathyyAbility(attacker, unit, skillCost))
                .Select(static unit => unit._param.cid)];
    }

    /// <summary>It waits for no picture: one that is late joins in when it comes.</summary>
    public void PlayCutIn(CutinType look, int cid, string text, int chainNum, int secondId = 0, int[]? allies = null)
    {
        // A plain look takes its title from the character panel as it reads at this moment. Chain
        // signs start at 2: a chain of 2 takes the first, 5 and above the last, and 1 is clamped
        // to the first but stays hidden.
        var (plate, title) = Looks[(int)look];
        (_plate.SpriteName, _title.Text) = (plate, look == CutinType.Normal ? Hub._panelCharaInfo.SkillName : title);
        (_textLabel.Text, _nullText.Active, _waves.Active) = (text.Replace("\\n", "\n"), text.Length > 0, look == CutinType.SSympathy);
        (_nullChain.Active, _chainNum.SpriteName) = (chainNum > 1, ChainSigns[Math.Clamp(chainNum - 2, 0, ChainSigns.Length - 1)]);
        Show(_chara, TextureType.Attack, cid);
        Show(_secondChara, TextureType.Body, secondId);
        // Runs over the pictures, not the ids: a picture without an ally gets 0 and hides, and
        // allies beyond the last picture are left out.
        for (var i = 0; i < _allies.Length; i++)
            Show(_allies[i], TextureType.Face, allies?.ElementAtOrDefault(i) ?? 0);
        (_cutInAnim.Object.Active, _animStartTime) = (true, Time.RealNow);
        // Sets the opening pose now, so that the end of an earlier run doesn't linger until the
        // next OnFrame.
        _cutInAnim.Sample(Sweep, 0);
        Hub._panelBattleGUI.YieldToCutIn(true);
    }

    static void Show(Picture picture, TextureType type, int cid)
    {
        picture.Object.Parent!.Active = cid > 0;
        if (picture.Object.Parent.Active)
            Hub._charaTexMgr.Show(picture, type, cid);
    }

    protected override void OnFrame()
    {
        if (IsCutInEnd())
            return;
        var time = (float)(Time.RealNow - _animStartTime);
        _cutInAnim.Sample(Sweep, time);
        if (time < _cutInAnim[Sweep]!.Length)
            return;
        _cutInAnim.Object.Active = false;
        Hub._panelBattleGUI.YieldToCutIn(false);
        CameraManager.Get()?.ResetZoom();
    }
}
