/*
 * Receives what a unit's gauge should show: health, skill rates, status marks, counters and
 * floating texts. The setters have empty bodies, so nothing passed in can be read back, and the
 * start, change and end calls may come in any order. Only the public fields keep what is written
 * to them.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class StatusGage : Component
{
    /// <summary>
    /// Nullable, so a gauge may exist without an owner.
    /// </summary>
    public CharaBehavior? _parent;
    public Vector3 _offset3DPosition, _offset3DPosition2;
    public bool _enableEnchantGuts, _enableDeathCount;
    public float _deathCount;
    public ClipPlayer? _animTargetArrow;
    /// <summary>
    /// Several bools stand side by side here, so swapped arguments still compile; named arguments
    /// are the surer way to call it.
    /// </summary>
    public void Initialize(int hp, eCharaType type, bool isHelper, bool isFriend, bool isSPHelper, bool isMaster, bool isDisciple, Vector3 pos3d, Vector3 offset3d, float scale, bool isOwnHelper, bool hasAbilityGauge) { }
    public void UpdatePosition(Vector3 pos3d, int index, bool bClamp) { }
    public void SetActive(bool active) { }
    public void SetHPGage(int hp) { }
    /// <summary>
    /// Gives 0 whatever SetHPGage was told, so it cannot serve as a record of health.
    /// </summary>
    public int GetCurrentHP() => default;
    public void SetExperience(float baseRate, float targetRate, string msg, bool maxLv) { }
    public void SetSPJem(ELEMENT_TYPE mana, bool isEnable, float time) { }
    public void DisableJem(bool disable) { }
    public void SetSilent2D(bool silent) { }
    public void SetSSkillGauge(float rate) { }
    public void SetOverSSkillGauge(float rate) { }
    public void SetAwakenGauge(float rate) { }
    public void SetHyperModeGauge(float rate, bool isFull) { }
    public void SetAwaken() { }
    public void SetHyperMode() { }
    public void ShowAwakenGauge() { }
    public void ShowHyperModeGauge() { }
    public void ShowHeroicSkillGauge() { }
    public void SetAntiStatus(bool enable, bool blink) { }
    public void SetShieldStatus(bool enable, int num, bool force) { }
    public void SetReflectionStatus(bool enable, int num, bool force) { }
    public void SetEnchantGuts(bool enable) { }
    public void SetDeathCount(bool enable, float seconds) { }
    public void ShowBuddyIcon(bool isHelper, bool show) { }
    public void SetBuddyIconSkill(bool enable) { }
    public void enableOtherIcon(bool enable) { }
    public void setOtherIcon(string sprite) { }
    public void setOtherIconBlink(bool blink) { }
    public void InitTargetInfo(bool rare) { }
    public void SetTargetText(bool appear) { }
    public void StartTargetEffect() { }
    public void startManaCycle(int max) { }
    public void changeNumManaCycle(int num, int max) { }
    public void blinkManaCycle(int period) { }
    public void endManaCycle() { }
    public void DestroyManaCycle() { }
    public void startKillManaGet(int max) { }
    /// <summary>
    /// Unlike the cost-cut and auto-skill counters, this one takes an index, which its end call
    /// takes too.
    /// </summary>
    public void changeNumKillManaGet(int index, int num, int max) { }
    public void requestEndKillManaGet(int index) { }
    public void startKillCostCut(int max) { }
    public void changeNumKillCostCut(int num, int max) { }
    public void requestEndKillCostCut() { }
    public void startAutoSkill(int max) { }
    public void changeNumAutoSkill(int num, int max) { }
    public void requestEndAutoSkill() { }
    public void startAbilityNumberStatus(int max) { }
    public void changeNumSAutoMotionManaGet(int num, int max) { }
    /// <summary>
    /// Returns null, so a caller that wants to adjust the text must test first. Left-out move, icon
    /// and anim arguments arrive as the zero values of their enums.
    /// </summary>
    public TxtDamage? SetResultText(string text, Color color, float scale = 1, eMoveType move = default, eIconType icon = default, string? mark = null, eTextAnim anim = default) => default;
    public TxtDamage? SetResultText_SystemFont(string text, Color color, float scale = 1, eMoveType move = default, eIconType icon = default, string? mark = null, eTextAnim anim = default) => default;
    /// <summary>
    /// The attacker may be null, and there are no default values, so each argument has to be given.
    /// </summary>
    public TxtDamage? SetResultDamage(CharaBehavior? attacker, int damage, Color color, float scale, eMoveType move, eIconType icon, string? mark, eTextAnim anim) => default;
    public void SetResultTextDispTime(string text, Color color, float seconds) { }
    public void SetResultDearTextDispTime(string text, Color color, float seconds) { }
    public void SetResultStatus(eStatusType kind, bool invalid = false) { }
    public void ClearDispQueue() { }
    public void clearTextDamage() { }
}
