/*
 * Turns each button into one SelectType answer. The two attacks arrive through the Chosen
 * callback, closing and the back key both mean Cancel, and giving up is first confirmed in a
 * dialog.
 */
namespace Veylorn;

/// <summary>A raging boss that nobody has attacked yet: the player takes it on, or lets it go.</summary>
public sealed class PanelCoopRaidFirstWindow : AnswerWindow<PanelCoopRaidFirstWindow.SelectType>
{
    public enum SelectType { Cancel, Normal, FullPower, Retire }

    [Ui] RaidBossHead _head;
    [Ui] CoopRaidAttackChoice _attacks;

    public void Initialize(RaidInfo raidInfo)
    {
        _head.SetBossInfo(raidInfo);
        _attacks.SetBoss(raidInfo);
        _attacks.Chosen = isFull => Answer(isFull ? SelectType.FullPower : SelectType.Normal, "SE_FIX");
    }

    protected override void Close() => Answer(SelectType.Cancel, "SE_CANCEL");
    protected override void Back() => Close();

    void OnTapRetire()
    {
        // Keeps the question from opening once another button has answered.
        if (IsAnswered)
            return;
        Sfx.Play("SE_CANCEL");
        PanelCommonDialog.Caution(Object.Parent!, $"是否放棄挑戰暴走魔神？\n{WkitFontColorTag.red}※暴走魔神將會消失{WkitFontColorTag.end}", yes =>
        {
            // The window may be gone by the time the dialog is answered, hence the check of this.
            // The tap has already made its sound.
            if (yes && this)
                Answer(SelectType.Retire, sound: null);
        }, "是", "否");
    }
}
