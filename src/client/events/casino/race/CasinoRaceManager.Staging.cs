using System.Numerics;

namespace Veylorn;

// Makes a race out of the server's order. Nothing that is drawn here changes who wins.
public sealed partial class CasinoRaceManager
{
    const float BetMarkX = -1.6f, BadgeOffset = 0.394f, SlowMotion = 0.3f;

    [Ui] SceneObject _Group_Enemy;
    [Ui] CameraManager _main3DCamera;
    [Ui] RaceResultRank[] _raceRankObject;

    RaceCharacterImage[] _racerImageArray = [];
    RaceCharacter? _winner, _Chara1;
    bool _NearSlow;

    /// <summary>Gives each runner a place and a time, which rises with the place.</summary>
    /// <param name="racers">By lane.</param>
    public static void createRaceDev(IReadOnlyList<RaceCharacter> racers, CasinoRaceResult result)
    {
        var (time, kind, offset) = (Rng.Range(9f, 12.5f), Rng.Range(0, 17), 0.2f);
        var gap = kind < 2 ? (Least: 0.18f, Most: 0.3f) : (Least: 0.4f, Most: 1.8f);
        foreach (var (place, lane) in new[] { result.r1, result.r2, result.r3, result.r4, result.r5 }.Index())
        {
            offset += Rng.Range(gap.Least, gap.Most);
            (racers[lane - 1]._rank, racers[lane - 1]._totalTime) = (place, place == 0 ? time : time + offset);
            if (kind >= 15)
                gap = Rng.Range(0, 15) is not (3 or 4) ? (0.4f, 1.8f) : Rng.Range(0, 15) < 3 ? (0.18f, 0.35f) : (0.3f, 1.8f);
        }
    }

    void createCharacter()
    {
        foreach (var racer in _racerCharaArray)
        {
            var runner = Templates.Create("Battle/Field/Unit", _Group_Enemy)!.Add<RaceCharaBehavior>();
            runner.Object.Name = $"Racer#{racer._laneNum}";
            if (DataManager.chara.get(racer._cid) is { } master && CharacterFactory.CreateRaceCharacter(eCharaType.ENEMY, master, runner) is { } body)
            {
                runner.initDefaultBodyDataObject(body);
                runner.Head = master.IsEnemy() ? null : CharacterFactory.getNodeFromName("head$", body.body);
                if (racer._FaceParam is { } face)
                    setMutateFaceShader(CharacterFactory.resetMaterialValue(body.body, RaceShaders.Mutate), face);
            }
            runner.Initialize(racer, GroundManager.GetPos(0, Lanes - 1 - racer._laneNum) - 0.75f * Vector3.UnitX);
        }
    }

    static void setMutateFaceShader(Material? material, CharaFaceCustomParameter face)
    {
        material?.Set("_MutateRange", face._range);
        material?.Set("_MutateScaleOffset", face._scaleoffset);
    }

    void ClearCourse()
    {
        ResetSpeeds();
        (_winner, _NearSlow, _isPresenting) = (null, false, false);
        Array.ForEach(_raceRankObject, badge => badge.Object.Active = false);
        Array.ForEach(_raceBetMark, mark => mark.Active = false);
        destroyCharacter();
        _groundManager.releaseData();
    }

    void destroyCharacter()
    {
        _racerCharaArray.ForEach(racer => racer._chara.Object.Destroy());
        _racerCharaArray.Clear();
    }

    void ShowPortraits(bool show) => Array.ForEach(_racerImageArray, image => image.Show(show));

    void imageCameraUpdate()
    {
        for (var lane = 0; lane < _racerCharaArray.Count; lane++)
            _racerImageArray[lane].Follow(_racerCharaArray[lane]._chara);
    }

    Vector3 OnScreen(Vector3 point) => _main3DCamera.GetPositionWorldToGui(point) with { Z = 0 };
    bool AreAllReady() => _racerCharaArray.TrueForAll(static racer => racer._chara.isPreStart);

    IEnumerator RaceReady()
    {
        (_raceSeq, _bBGMUpdate) = (eRaceSeq.RaceWait, false);
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
        FadeCrowd();
        _racerCharaArray.ForEach(racer => racer._chara.setRaceMode(eRaceMode.kPreStart));
        yield return Wait.Seconds(0.8f);

        _raceSeq = eRaceSeq.Race_PreStart;
        createRaceDev(_racerCharaArray, _raceResult);
        _Chara1 = _racerCharaArray.MinBy(racer => racer._rank);
        _raceInterfaceCtrl.showRaceTitle();
        Sfx.Play("JINGLE_RACE_FANFARE");
        yield return Wait.For(AreAllReady);
        _racerCharaArray.ForEach(racer => racer._chara.startEntry());
        yield return Wait.For(AreAllReady);
        _raceInterfaceCtrl.hideRaceTitle();
        _raceInterfaceCtrl.showRaceGo();
        yield return Wait.Seconds(0.9f);
        Sfx.Play("SE_RACE_START");
    }

    IEnumerator Run()
    {
        (_raceSeq, _bBGMUpdate) = (eRaceSeq.Race, true);
        _racerCharaArray.ForEach(racer => racer._chara.setRaceMode(eRaceMode.kRacing));
        yield return Wait.For(() => _winner is not null);
        yield return Wait.Seconds(1.2f);
        ResetSpeeds();
        _bBGMUpdate = false;
        yield return Wait.Seconds(0.8f);
    }

    void WatchFinish()
    {
        if (_racerCharaArray.Find(static racer => racer._chara.isGoal) is { } first)
        {
            _winner = first;
            ChangeSpeeds(1, 0.2f);
            _racerCharaArray.ForEach(static racer => racer._chara.MoveCtrl.ReverseDirection = false);
            return;
        }
        if (!_racerCharaArray.Exists(static racer => racer._chara.leftLength2 < 1.1f * 1.1f))
            return;
        var field = _racerCharaArray.OrderBy(static racer => racer._chara.leftLength).ToList();
        var (leader, lead) = (field[0], field[1]._chara.leftLength - field[0]._chara.leftLength);
        if (leader._chara.leftLength < 0.6f)
            LookBack(leader, lead);
        if (_NearSlow || leader == _Chara1 && lead >= 0.3f || _Chara1!._chara.leftTime is not (> 0.25f and < 1.3f))
            return;
        _NearSlow = true;
        ChangeSpeeds(SlowMotion, 0.5f);
    }

    void LookBack(RaceCharacter leader, float lead)
    {
        var (mover, leftTime) = (leader._chara.MoveCtrl, leader._chara.leftTime);
        if (!mover.ReverseDirection && !_NearSlow)
            mover.ReverseDirection = leader._bFaceRound0 && leftTime >= 0.9f;
        else if (mover.ReverseDirectionTime > 0.3f && (lead < 0.5f || leftTime < 0.5f))
            mover.ReverseDirection = leader._bFaceRound0 = false;
    }

    void PinBadges()
    {
        foreach (var racer in _racerCharaArray)
            if (racer._chara is { isGoal: true, isDispResult: false } runner)
            {
                var body = runner.BodyTransform ?? runner.Object;
                runner.isDispResult = true;
                _raceRankObject[racer._rank].Show(racer._rank, OnScreen(body.Position + BadgeOffset * (body.Up - body.Right)));
            }
    }
}
