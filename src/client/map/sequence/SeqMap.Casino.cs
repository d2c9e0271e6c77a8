namespace Veylorn;

// The coins and prizes beside the prison casino's list.
public sealed partial class SeqMap
{
    CasinoInfo? _casinoInfo;

    void InitCasinoInfo()
    {
        // The other casino's panel brings its own coins and its own way out.
        if (isNormalCasinoTown)
            ShowExitButton(false);
        else if (DataManager.map.getAreaInfo(_prisonCasinoAreaID)?.getPlace(_prisonCasinoTownID)?.getQuests() is { } quests)
        {
            _casinoInfo ??= CasinoInfo.Create(_nullCasinoInfo);
            _casinoInfo.Initialize(quests, isVersion3: false);
            _casinoInfo.HideInfoButton(false);
        }
    }

    /// <returns>Whether it was open.</returns>
    bool CloseCasinoRewardWindow()
    {
        var wasOpen = _casinoInfo?.IsInfoOpen() == true;
        _casinoInfo?.CloseRewardDialog();
        return wasOpen;
    }
}
