namespace Ferrowind;

sealed class GameSettingsSaveType : RecordFormat<GameSettings>
{
    public override void Write(RecordWriter to, GameSettings settings)
    {
        to.Write(settings.mouseSensitivity);
        to.Write(settings.musicVolume);
        to.Write(settings.sfxOn);
        to.Write(settings.selfDamage);
        to.Write(settings.leftHandControls);
        to.Write(settings.autoFire);
        to.Write(settings.regionCode);
    }

    public override GameSettings Read(RecordReader from) => new()
    {
        mouseSensitivity = from.Read<float>(),
        musicVolume = from.Read<float>(),
        sfxOn = from.Read<bool>(),
        selfDamage = from.Read<bool>(),
        leftHandControls = from.Read<bool>(),
        autoFire = from.Read<bool>(),
        regionCode = from.Read<CloudRegionCode>(),
    };
}
