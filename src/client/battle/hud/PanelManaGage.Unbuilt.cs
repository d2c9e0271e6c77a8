/*
 * Answers questions about the party's mana without storing any. The counts come back as 0 and the
 * tests as false, whatever was produced or removed before, so no call here affects a later one.
 * Only _manaGageNowMaxNum can be changed, by writing the field.
 */
using System.Numerics;

namespace Veylorn;

[Unbuilt("only the members that others call")]
public sealed partial class PanelManaGage : Component
{
    public const int BaseManaGageNum = 8, _manaGageMaxNum = 11;
    /// <summary>
    /// Starts at 8, and InitManaGageMaxNum does not put it back after a change.
    /// </summary>
    public int _manaGageNowMaxNum = BaseManaGageNum;
    public float DefaultZ => 0;
    public void AddManaGageMaxNum_BattleStart() { }
    public void InitManaGageMaxNum() { }
    public void dispManaGage(bool show) { }
    public int GetMaxManaNum() => default;
    public int GetCurrentManaNum() => default;
    public int GetCurrentManaNum(int mask) => default;
    public int GetCurrentJobManaNum() => default;
    public int GetCurrentScrapManaNum() => default;
    public int GetCurrentTenmaManaNum() => default;
    public int GetCurrentMajinManaNum() => default;
    public int GetCurrentBoostManaNum() => default;
    public int GetCurrentBoostManaColorMin() => default;
    public int GetManaType(int index) => default;
    public bool HasBoostMana(ELEMENT_TYPE type) => default;
    public bool HasTenmaNatureMana() => default;
    public bool isCurrentManaJob_and(int jobFlag, int num) => default;
    public bool isCurrentManaJob_or(int jobFlag, int num) => default;
    /// <summary>
    /// False for a null unit as for a real one.
    /// </summary>
    public bool IsExistEnoughMana(CharaBehavior? unit) => default;
    /// <summary>
    /// The bool result is false, so callers see that no mana was produced.
    /// </summary>
    public bool ProduceMana(int typeFlag, bool isBoost = false) => default;
    public bool ProduceManaForce(int typeFlag, bool isBoost) => default;
    public bool ProduceManaFromField(int typeFlag, Vector3 worldPos, bool isBoost = false) => default;
    public bool ProduceManaFromGUI(int typeFlag, Vector3 guiPos, bool isBoost, bool isRemove) => default;
    /// <summary>
    /// Mind the order of the bools: right after guiPos comes bForce here, but isBoost in the
    /// four-argument form.
    /// </summary>
    public bool ProduceManaFromGUI(int typeFlag, Vector3 guiPos, bool bForce, bool isBoost, bool isRemove) => default;
    public bool ProduceRandomMana(int num) => default;
    public bool ProduceRandomManaFromField(int num, Vector3 worldPos, bool animation) => default;
    /// <summary>
    /// Gives null, so the result needs a test before the icon is moved.
    /// </summary>
    public ManaIcon? makeIcon(int typeFlag, Vector3 guiPos, bool animate, bool isBoost) => default;
    public void RefreshManaList() { }
    public void RefreshManaList(ELEMENT_TYPE type) { }
    public void RemoveScrapMana() { }
    public void ConvertScrapManaElementFlag(int typeFlag, CharaBehavior unit, Vector3 guiPos, bool isBoost) { }
    public void breakMana(ELEMENT_TYPE type, int num) { }
    public void addManaDamage(int damage) { }
    public void clearManaDamage() { }
    public void shakeManaPanel(float time, float power) { }
}
