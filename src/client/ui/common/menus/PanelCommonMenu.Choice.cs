/*
 * Takes a tap on an entry from the first check to the change of scene. OnClickCommonMenuItem turns
 * away what can't be chosen, opens a group within the menu, and for other entries has AskOwner put
 * the question to the screen. Once the screen agrees, ExecCommonMenuItem clears old plans and
 * starts the new sequence. The present box takes the same way through AskOwner. All of it depends
 * on _active, which Toggle changes, and on the two fields for the open group and the open dialog.
 */
using static Veylorn.CommonMenuItem;

namespace Veylorn;

// What happens when the player chooses an entry.
public sealed partial class PanelCommonMenu
{
    public void OnClickCommonMenuItem(CommonMenuItem item)
    {
        if (!_active)
            return;
        // The sortie is the one entry with a condition of its own; its refusal is shown in a
        // dialog and the menu stays open.
        if (item.commonMenuType == CommonMenuType.Sortie && !IsAttendSortie(out var refusal))
        {
            ShowRefusal(refusal);
            return;
        }
        if (item.commonMenuType >= CommonMenuType.Max)
            return;
        Sfx.Play("SE_TOUCH");
        // A group only opens a box inside the menu, so the screen isn't left and needn't be asked.
        if (IsGroup(item.commonMenuType))
            ExecCommonMenuItem(item);
        else
            AskOwner(() => ExecCommonMenuItem(item));
    }

    /// <summary>Leaves when the screen lets it; a screen without a say is left at once.</summary>
    /// <param name="onlyWhileOpen">A menu that was closed meanwhile no longer leads anywhere.</param>
    void AskOwner(Action leave, bool onlyWhileOpen = true)
    {
        if (OnCommonMenuExec is null)
        {
            leave();
            return;
        }
        // The block goes up before the question, because the answer may come at once; raised
        // afterwards, it would stay up with nobody left to lower it.
        _nullAbsoluteBlock.Active = true;
        OnCommonMenuExec(yes =>
        {
            // The answer may come late, when the menu is already gone and its fields must not be
            // touched.
            if (this.IsDestroyedWithAssert())
                return;
            // A yes leaves, a no closes the open menu. A yes that arrives after the menu was
            // closed does neither when onlyWhileOpen is set; just the block is lowered.
            if (yes && (_active || !onlyWhileOpen))
                leave();
            else if (!yes && _active)
                Toggle(withSound: true);
            _nullAbsoluteBlock.Active = false;
        });
    }

    /// <summary>The screen does as it would before an entry of the menu.</summary>
    void ISavesAtEnd.SaveAtEnd() => OnCommonMenuExec?.Invoke(static _ => { });

    /// <summary>
    /// Doesn't ask the screen: a caller from outside that needs its consent has to get it first.
    /// </summary>
    public void ExecCommonMenuItem(CommonMenuItem item)
    {
        var type = item.commonMenuType;
        if (type >= CommonMenuType.Max)
            return;
        if (IsGroup(type))
        {
            CreateBoxMenu(item);
            return;
        }
        var entry = Entries[(int)type];
        // These two patterns fade the music themselves.
        SequenceManager.ChangePattern? pattern = type switch
        {
            CommonMenuType.NormalShop => SequenceManager.ChangePattern.Shop,
            CommonMenuType.DestinyShop => SequenceManager.ChangePattern.DestinyShop,
            _ => null,
        };
        // Menu music that is already playing carries on into the next scene; other music fades out
        // over half a second.
        if (pattern is null && !SoundManager.GetBgmPlayer().IsPlayingMenuBgm())
            SoundManager.GetBgmPlayer().FadeOut(0.5f);
        // Old plans are cleared before Prepare runs, so that anything it sets up for the new scene
        // isn't wiped again.
        ResetChangeSequence();
        entry.Prepare?.Invoke();
        if (pattern is { } shop)
            SequenceManager.ChangeSequence(shop);
        else
            SequenceManager.ChangeSequence(entry.Scene, entry.Transition);
    }

    /// <summary>A second tap on the same entry closes its group.</summary>
    void CreateBoxMenu(CommonMenuItem item)
    {
        if (_commonBoxMenu)
        {
            // The type is read before closing, because the box's callback clears the field. With
            // the shop group open, a tap on the weapon entry closes the shop and goes on to open
            // the weapons, while a tap on the shop entry ends here.
            var shown = _commonBoxMenu.commonMenuType;
            _commonBoxMenu.OnClickClose();
            if (shown == item.commonMenuType)
                return;
        }
        var box = Resources.Instantiate<PanelCommonBoxMenu>("2D/Prefab/Common/Ver3/Panel_CommonBoxMenu", item.NullCommonBoxMenu);
        if (!box)
            return;
        _commonBoxMenu = box;
        box.Initialize(Object, item.commonMenuType);
        // Runs when the box closes: it sends the box away, frees the field and brings the entry's
        // submenu icon back.
        box.BringIn(_ =>
        {
            if (this.IsDestroyedWithAssert())
                return;
            box.Dismiss(destroy: true);
            _commonBoxMenu = null;
            item.HideSubMenuIcon(false);
        });
        item.HideSubMenuIcon(true);
    }

    /// <summary>
    /// Removes the box at once, without its closing movement. The submenu icons are put right by
    /// Open, which resets them for the main row.
    /// </summary>
    void DestroyBoxMenu()
    {
        _commonBoxMenu?.Object.DestroyNow();
        _commonBoxMenu = null;
    }

    /// <summary>The present box in the menu.</summary>
    public void OnTouchPresent()
    {
        if (!_active)
            return;
        Sfx.Play("SE_TOUCH");
        AskOwner(ExecPresent);
    }

    static void ExecPresent()
    {
        // Already in the present box, so there is nothing to change and no plans are dropped.
        if (Scenes.Current == "Present")
            return;
        ResetChangeSequence();
        SeqPresent.ClearFilterList();
        SequenceManager.ChangeSequence("Present");
    }

    /// <param name="message">Why not.</param>
    public static bool IsAttendSortie(out string message)
    {
        var sortie = DataManager.sortie;
        // The rank is checked first, so a player below it reads about the rank even when no sortie
        // is open. An empty message means that the player may go.
        message = !sortie.IsValidPlayerRank() ? $"『絆之大出擊』達成以下條件，\n即可解放。\n\n・玩家Rank{sortie.requiredPlayerRank}以上"
            : sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is null ? "目前尚未開放。" : "";
        return message.Length == 0;
    }

    void ShowRefusal(string message)
    {
        _panelCommonDialog = PanelCommonDialog.CreateCommonDialog(_nullCommonDialog);
        // Either answer, or a touch anywhere, just closes the dialog.
        _panelCommonDialog?.SetCommonDialog(_ => CloseDialog(), PanelCommonDialog.TitleType.None, "", message, okButton: true, cancelButton: false, closeAnywhere: true);
    }

    void CloseDialog()
    {
        Sfx.Play("SE_TOUCH");
        _panelCommonDialog?.Dismiss(true);
    }

    /// <summary>Forgets what the player was about to do, before the menu leads elsewhere.</summary>
    public static void ResetChangeSequence()
    {
        ResetPlans();
        DataManager.gacha.present_text = null;
    }

    /// <summary>What the present button forgets, too.</summary>
    internal static void ResetPlans()
    {
        // The event area flag isn't among these; whoever wants it cleared calls ResetEventAreaFlag
        // as well.
        ResetHelperSelect();
        ResetLotteryFlag();
        ResetAlchemyFlag();
        ResetUzuFlag();
    }

    public static void ResetHelperSelect() => DataManager.clientData.ResetQuestData(back: false);
    public static void ResetLotteryFlag() => SeqReward.IsLottery = false;
    public static void ResetAlchemyFlag() => SeqReward.IsAlchemy = false;
    public static void ResetUzuFlag() => SeqReward.IsReturnUzuResult = false;
    public static void ResetEventAreaFlag() => DataManager.clientData.isEventArea = false;
}
