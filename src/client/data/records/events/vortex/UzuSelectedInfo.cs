namespace Veylorn;

/// <summary>The stage chosen for entry.</summary>
/// <param name="_home">The homes that fight without a penalty, as in <see cref="UzuMasterArea.home"/>.</param>
/// <param name="_needUzuKey">Keys that the entry costs.</param>
public sealed record UzuSelectedInfo(
    int _uzuId, int _areaId, int _scheduleId, string _questName, int _stageNo, int _home, int _homeRate, int _needUzuKey);
