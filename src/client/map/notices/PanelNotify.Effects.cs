/*
 * Plays the notices that are staged as effects, windows or dramas, and decides whether some of
 * them are due. Each show method takes over the screen and hands control back through Next when it
 * ends, or at once when its prefab or scene object is missing. The chain therefore depends on each
 * path reaching Next. The check of the hero system is the exception: it sets _notifyMode itself,
 * after the player's progress has been fetched early or on demand.
 */
using Hero = Veylorn.PanelHeroSystem.HeroSystemOpenState;

namespace Veylorn;

// The notices that are played instead of read: openings, dramas and cut-ins.
public sealed partial class PanelNotify
{
    public const string _playerPrefsSortiID = "SortieID";
    const int SortieDay = 4;

    PanelRaidBossEffect? _raidBossEffect;
    bool _hasFetchedProgress;

    /// <summary>
    /// A boss that is already angry isn't announced as new.
    /// </summary>
    static bool HasNewRaidBoss => DataManager.gameinfo.raid?.isOpen() == true && DataManager.raid.hasNewOwnedBoss() && !DataManager.raid.ownedBossAnger;

    /// <summary>A newcomer hears of it only after the first days. How a race ended is told at once, since the login brings that only once.</summary>
    static SortieInfo? NewSortie => !FirstDays.IsTooEarly(SortieDay) && DataManager.sortie.GetOpeningSortieInfo(Now) is { } sortie
        && sortie.sortie_id != LocalSettings.GetInt(_playerPrefsSortiID, -1) ? sortie : null;

    /// <summary>
    /// The area's type is static and says nothing about whether the player is in an event area now,
    /// so goEventArea must be above 0 as well.
    /// </summary>
    static bool IsIn(SeqEventArea.EventAreaType area) => Client.goEventArea > 0 && SeqEventArea._eventAreaType == area;
    static SpDramaData? DramaOf(SpDramaData.Trigger trigger) => DataManager.spdrama.masterData?.GetSpDramaDataList(trigger).FirstOrDefault();

    static bool NeedsUserProgress => PanelHeroSystem.OpenState is Hero.Default or Hero.HeroQuestOpen;

    /// <summary>The book comes while the first notice is read. Asked for behind the last one, it would keep a map that looks free from taking touches.</summary>
    void FetchUserProgress()
    {
        if (_hasFetchedProgress || _notifyMode >= NotifyMode.HeroSystemOpen_Login || !NeedsUserProgress || PanelHeroSystem._isUserProgressReady)
            return;
        // Set before asking, so that further runs don't send the request twice. The empty callback
        // is enough, because later steps look at _isUserProgressReady.
        _hasFetchedProgress = true;
        DataManager.accessor.getUserPlayedProgress(_ => { });
    }

    void RequestUserProgress()
    {
        // Goes on within the same call if the early fetch has already arrived, and otherwise asks
        // and waits.
        if (PanelHeroSystem._isUserProgressReady)
            CheckHeroSystem();
        else
            this.Request(DataManager.accessor.getUserPlayedProgress, _ => CheckHeroSystem());
    }

    void CheckHeroSystem()
    {
        var quests = DataManager.quest;
        // The following mode is set first, so each way out below leaves the chain moving. One
        // branch replaces it, to show the opening.
        _notifyMode = NotifyMode.V4MainStart_AfterLogin;
        // Without the book of finished quests nothing can be said; the next run asks again.
        if (!PanelHeroSystem._isUserProgressReady)
            return;
        // The order matters: a finished return story is settled before the closed check, and both
        // before the system can be announced as open.
        if (quests.IsClearedHeroReturnStory())
            PanelHeroSystem.OpenState = Hero.HeroQuestEnd;
        else if (quests.IsHeroSystemClosed())
            PanelHeroSystem.OpenState = Hero.HeroQuestOpen;
        else if (PanelHeroSystem.OpenState is Hero.Default or Hero.Waiting && quests.IsHeroSystemOpen())
        {
            _notifyMode = NotifyMode.HeroSystemOpenShow_Login;
            showHeroSystemOpenInfo();
        }
        else if (PanelHeroSystem.OpenState == Hero.Default)
            PanelHeroSystem.OpenState = Hero.Waiting;
    }

    void showHeroSystemOpenInfo()
    {
        if (World.FindAll<PanelV3Home>() is not [var home, ..])
        {
            Next();
            return;
        }
        // When the player leaves the scene from here the chain isn't continued, so no further
        // notice opens during the change.
        home.ShowHeroSystemOpenEffect(WhileAlive<bool>(leavesScene =>
        {
            if (!leavesScene)
                Next();
        }));
    }

    void ShowV4MainStartEffect()
    {
        if (World.FindAll<PanelV4Map>() is [var map, ..])
            map.ShowV4StoryStartEffect(Next);
        else
            Next();
    }

    void ShowHeadquartersOpenInfo()
    {
        if (World.FindAll<V4MapCommonContents>() is [var contents, ..])
            contents.ShowHeadquartersOpenInfo(Next);
        else
            Next();
    }

    /// <summary>A new week brings both: its sortie, and then how the speedrun's last one ended.</summary>
    void SortieLoginDialog()
    {
        if (NewSortie is not { } sortie || Make<PanelSortieLogin>("Sortie/PanelSortieLogin") is not { } panel)
        {
            ShowSpeedrunResult();
            return;
        }
        panel.ShowLoginWindow(() =>
        {
            // Stored when the window calls back, so a sortie whose window was cut short is
            // announced again.
            Remember(_playerPrefsSortiID, sortie.sortie_id);
            ShowSpeedrunResult();
        });
    }

    void ShowSpeedrunResult()
    {
        if (!SpeedrunHomeResultDialog.IsDue || Make<SpeedrunHomeResultDialog>("Speedrun/SpeedrunHomeResultDialog") is not { } dialog)
        {
            Next();
            return;
        }
        // Marked before the dialog opens, so leaving it halfway doesn't bring it back. If the
        // dialog can't be made, the result stays due.
        Shown.speedrun_result_done = true;
        dialog.Initialize();
        dialog.StartDialog(_ => ThenNext(dialog.Dismiss)());
    }

    /// <summary>Whoever is already in the third story has no use for its opening.</summary>
    static bool IsOpeningDue()
    {
        if (Generation != 1 || !IsUnset(PanelBGLoading._playerPrefs))
            return false;
        // Asking uses up the chance: the key is stored even if the story check then says no, so a
        // second call returns false.
        Remember(PanelBGLoading._playerPrefs);
        return !DataManager.quest.IsPlayVer3();
    }

    void showOpening() => Open(Make<PanelBGLoading>("Tutorial/Panel_BGLoading"), panel => panel.Initialize(Object, _rootDrama), _ => Next());

    /// <summary>
    /// The drama is created behind a covered screen, after the music has begun to fade.
    /// </summary>
    IEnumerator PlayDrama(int drama_id, bool forbiddenSkip)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
        yield return SequenceManager.Covered();
        var drama = PanelDrama.Create(_rootDrama ?? Object);
        drama?.PlaySpDrama(drama_id, forbiddenSkip, isSave: true, book: false);
        // A drama that couldn't be made, or that is gone, also ends the wait. Otherwise the chain
        // would stand still here.
        yield return Wait.For(() => !drama || drama.IsDramaDone());

        Next();
        yield return SequenceManager.Covered(TransitionType.Fade);
        SequenceManager.FinishTransition();
        Client.PlayBGM();
        drama?.ExitEvent();
        drama?.Object.Destroy();
        Next();
    }

    void ShowRaidBossEffect()
    {
        var isInRaidArea = Client.goRaidArea > 0;
        _raidBossEffect = Make<PanelRaidBossEffect>(isInRaidArea ? "NetEvent/Raid/Ver3/Panel_RaidBoss_start" : "NetEvent/Raid/Ver3/Panel_RaidBoss_start_02");
        if (!_raidBossEffect)
        {
            // A missing effect takes the normal ending too, which clears the boss's new state and
            // brings the music back.
            EndRaidEffect();
            return;
        }
        // The effect gets its ending as a method name on this object, so EndRaidEffect has a
        // caller that no direct call shows.
        _raidBossEffect.Initialize(DataManager.raid.ownedBossID, DataManager.raid.ownedBossLV, Object, nameof(EndRaidEffect), isInRaidArea);
        SoundManager.GetBgmPlayer().FadeOut(0.2f, 0.3f);
        Sfx.Play("SE_EVENT_OPEN");
        _raidBossEffect.StartEffect();
    }

    void EndRaidEffect()
    {
        _raidBossEffect?.Object.Destroy();
        _raidBossEffect = null;
        DataManager.raid.clearNewOwnedBossEffect();
        SoundManager.GetBgmPlayer().FadeIn(0.2f);
        Next();
    }

    void CreateMopUpCutIn() => Open(Make<PanelMopUpCutIn>("NetEvent/MopUp/Panel_MopUpCutIn"), _ => Sfx.Play("SE_IRAI_CUTIN"), _ => Next());

    void CreateTotalWarCutIn()
    {
        // Cleared before the cut-in is made, so a missing prefab doesn't leave it pending.
        DataManager.totalwar.clientData.cutin = false;
        if (Make<PanelTotalWarCutIn>("NetEvent/TotalWar/Panel_TotalWarCutIn") is not { } cutIn)
        {
            Next();
            return;
        }
        Sfx.Play("SE_IRAI_CUTIN");
        cutIn.callback = WhileAlive<bool>(goes =>
        {
            cutIn.Dismiss(true);
            // The chain moves on whatever the answer, and before the scene changes.
            Next();
            if (!goes)
                return;
            // A pending portal is dropped when the player goes to the total war, and stays if they
            // decline.
            if (Client.HomeInitOpenType == ClientData.HomeOpenType.Portal)
                Client.HomeInitOpenType = ClientData.HomeOpenType.None;
            SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar);
        });
    }
}
