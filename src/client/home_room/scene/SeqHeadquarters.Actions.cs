/*
 * Runs the player's deeds for a resident and the dialogs that stop the room. Gifts and affection
 * share ActionRoutine, which asks first if the gauge is full, acts, and then either returns to the
 * free state or moves on to a change of members. The other routines end in the free state or lead
 * out of the scene.
 */
namespace Veylorn;

// What the player does for a resident, and the dialogs that hold the room still.
public sealed partial class SeqHeadquarters
{
    /// <summary>Answers yes, unless the gauge is full and the player would rather not waste what the action brings.</summary>
    public static IEnumerator UniverseWarningDialogRoutine(Action<bool> callback, string question)
    {
        // Null stands for a question still open; with room in the gauge the answer is true and the
        // wait has nothing to wait for.
        bool? isWanted = Manager.IsUniverseGaugeMax() ? null : true;
        if (isWanted is null)
            Manager.CreateUniverseWarningDialog(ok => isWanted = ok, question);
        yield return Wait.For(() => isWanted is not null);
        callback(isWanted!.Value);
    }

    IEnumerator BelovedRoutine() =>
        ActionRoutine("要進行愛心表現嗎？", () => Manager.BelovedActionCharaRoutine(_indexBelovedAction, ErrorForceEnd), subBelovedRoutineEnd);

    IEnumerator ItemPresentRoutine() =>
        ActionRoutine("要贈送禮物嗎？", () => Manager.ItemPresentActionCharaRoutine(_indexItemAction, ErrorForceEnd), subItemPresentRoutineEnd);

    IEnumerator ActionRoutine(string question, Func<IEnumerator> action, Action end)
    {
        var isWanted = false;
        Sfx.Play("SE_TOUCH");
        yield return UniverseWarningDialogRoutine(ok => isWanted = ok, question);
        if (isWanted)
            yield return action();
        // After a refusal the members are not checked at all. If the check fails after an action,
        // the flying effects finish before the members change.
        if (!isWanted || Manager.Charas.CheckNowMembers())
        {
            end();
            yield break;
        }
        yield return Wait.For(Manager.IsEffectsMoveEnd);
        _stateMachine.Next(State.MemberChange);
    }

    void subBelovedRoutineEnd()
    {
        Manager.Charas.SetActiveCharas(true);
        Manager.ShowCharaIcons();
        GoFreeState();
    }

    void subItemPresentRoutineEnd()
    {
        Manager.Charas.MoveCharas();
        GoFreeState();
    }

    IEnumerator UniverseDialogRoutine()
    {
        bool? go = null;
        Sfx.Play("SE_TOUCH");
        Manager.DialogPreProcess(stopCharas: true);
        Manager.CreateUniverseDialog(answer => go = answer);
        yield return Wait.For(() => go is not null);
        // The gauge is checked again, so a yes alone does not lead to the quest.
        if (go == true && DataManager.headquarters.IsGaugeMax)
        {
            _gotoQuest = true;
            ExecEnd();
            yield break;
        }
        Manager.CloseUniverseDialog();
        Manager.DialogPostProcess(moveCharas: true);
        GoFreeState();
    }

    IEnumerator DateChangedRoutine()
    {
        Manager.DialogPreProcess(stopCharas: true);
        Manager.CreateErrorDialog(DP_RESULT.ERR_HEADQUARTERS_INVALID_TIME, ErrorForceEnd);
        // Makes this an iterator, so the dialog opens at its first step.
        yield break;
    }
}
