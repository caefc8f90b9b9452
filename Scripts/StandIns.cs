using Engine;
using ServerData;
using VornEngine;

namespace Client;

// What the battle asks of the player, the menus and the sound before they are there. Whoever brings one of these classes
// deletes it here. None of them is meant to stay.

public sealed class CQrTranslation
{
    public string GetText(string key, params object[] arguments) => arguments.Length == 0 ? key : $"{key}({string.Join('|', arguments)})";
    public string GetAttributeName(EAttributeId id) => id.ToString();
    public string GetHeroFullName(EHeroId id) => id.ToString();
}

public sealed class CPlayerRespectLevels;

public sealed class CAffinity(EAffinity id)
{
    public EAffinity Id => id;
    public CVisualEffectConfig? ImpactVisual => null;

    public float GetAffinityCoef(EAffinity other, CPlayerRespectLevels respectLevels)
    {
        if (id is EAffinity.None or EAffinity.Aether || other is EAffinity.None or EAffinity.Aether)
            return 1;
        return (((int)other - (int)id + 3) % 3) switch { 1 => 1.3f, 2 => 0.7f, _ => 1 };
    }
}

public sealed class CHeroConfig : CConfig<EHeroId>, IPoolDataRegistrable
{
    [Authored] private CCharacterModelConfig modelConfig = null!;

    public ServerData.CHeroConfig ServerDataConfig => CGameValuesConfig.Heroes.GetHeroConfig(Id);
    public ESkillId[] Skills => ServerDataConfig.Skills;
    public CCharacterModelConfig ModelConfig => modelConfig;
    public CVisualEffectConfig? ImpactVisualOverride => null;

    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount) =>
        modelConfig.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
}

public sealed class CHeroConfigManager : CConfigManager<EHeroId, CHeroConfig>;

public sealed class CHero(CHeroConfig heroConfig, CHeroTransportData data, CPlayerRespectLevels respectLevels)
{
    public EHeroId Id => heroConfig.Id;
    public int Level => data.Level;
    public int Uid => data.Uid;
    public bool IsBoss => Rules.IsBoss;
    public CHeroConfig HeroConfig => heroConfig;
    public CCharacterModelConfig ModelConfig => heroConfig.ModelConfig;
    public CAffinity Affinity { get; } = new(heroConfig.ServerDataConfig.Affinity);
    public CPlayerRespectLevels RespectLevels => respectLevels;
    public CSkillTransportData[] Skills => data.Skills!;
    public List<CAttribute> Attributes { get; } = [];

    public float Health => WithItems(EAttributeId.Health, Rules.GetHealth(Level));
    public float Damage => WithItems(EAttributeId.Damage, Rules.GetDamage(Level));
    public float Defense => WithItems(EAttributeId.Defense, Rules.GetDefense(Level));
    public float Speed => WithItems(EAttributeId.Speed, Rules.GetSpeed(Level));
    public float CritChance => WithItems(EAttributeId.CritChance, Rules.GetCritChance(Level));
    public float CritDamage => WithItems(EAttributeId.CritDamage, Rules.GetCritDamage(Level));
    public float Accuracy => WithItems(EAttributeId.Accuracy, Rules.GetAccuracy(Level));
    public float Resistance => WithItems(EAttributeId.Resistance, Rules.GetResistance(Level));
    public float Power => Health * Damage * Speed;

    private ServerData.CHeroConfig Rules => heroConfig.ServerDataConfig;

    private float WithItems(EAttributeId id, float value) => value + Enum.GetValues<EItemType>()
        .Select(Rules.EquipmentConfig.GetItemConfig)
        .Where(item => item?.PrimaryAttributeId == id)
        .Sum(item => item!.GetPrimaryStat(Math.Max(1, Level)).Value);

    public sealed class Factory(CHeroConfigManager heroConfigManager)
    {
        public CPlayerRespectLevels AiRespectLevels { get; } = new();

        public CHero Create(CHeroTransportData data, CPlayerRespectLevels respectLevels) => new(heroConfigManager.GetConfig(data.Id)!, data, respectLevels);
    }
}

public sealed class CPlayer
{
    public CPlayerLevelProgress LevelProgress { get; } = new();
    public CPlayerBaseInfo BaseInfo { get; } = new();
}

public sealed class CPlayerLevelProgress
{
    public bool IsAutoplayUnlocked => true;
    public bool ShowHelpArrow => false;
    public bool ShowSkillHint => false;
}

public sealed class CPlayerBaseInfo
{
    public bool IsNewPlayer => false;
}

public sealed class CAnalytics
{
    public enum EFirstTimeGameProgress
    {
        FirstAttackDone = 6,
    }

    public void FirstTimeGameProgress(EFirstTimeGameProgress progress)
    {
    }

    public void UsedSkillManually(ESkillId id)
    {
    }
}

public sealed class CQrTutorial
{
    public bool IsActive => false;
}

public sealed class CQrPurchasing;

public sealed class CTooltipManager;

public sealed class CGameMenuManager : Component;

public sealed class CInputController
{
    public readonly CEvent<ITargetable> OnTargetClicked = new(true, 0);
    public readonly CEvent<CInputController> OnBeforeUpdate = new(true, 0);
    public bool canClick { get; set; }
    public CInputActions InputActions { get; } = new();
}

public sealed class CInputActions
{
    public CDebugActions Debug { get; } = new();

    public sealed class CDebugActions
    {
        public CInputAction KillAll { get; } = new();
    }

    public sealed class CInputAction
    {
        public Signal<InputContext> Performed { get; } = new();
    }
}

public sealed class CAudioClipConfig : CConfig<EAudioClipId>
{
    public void RegisterData(CBundleData bundleData)
    {
    }

    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount) => poolData.AddAudioClip(this);
}

public sealed class CAudioGroupConfig : Asset
{
    public CAudioClipConfig[] AudioClips { get; } = [];

    public void RegisterData(CBundleData bundleData)
    {
    }

    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
    }
}

public sealed class CAudioController
{
    public void PlayClip(CAudioClipConfig config)
    {
    }

    public void LoadAudios(HashSet<CAudioClipConfig> clips, bool isBattle)
    {
    }
}

public interface IHaveStepAudio
{
    CAudioGroupConfig? Steps { get; }
    bool AutomaticLoad { get; }
}

public sealed class CStepAudioHolder
{
    public CAudioGroupConfig? Steps { get; set; }
}

/// <summary>The fight's pools and state, without a fight that runs by itself.</summary>
public sealed class CFightController : Component
{
    private CFightProvider fightProvider = null!;

    public CPoolManager PoolManager { get; private set; } = null!;
    public bool IsBossRound => false;
    public CRoundInfo RoundInfo => fightProvider.RoundInfo;

    public void Init()
    {
    }

    private void Ctor(CPoolManager poolManager, CFightProvider fightProvider)
    {
        PoolManager = poolManager;
        this.fightProvider = fightProvider;
    }
}
