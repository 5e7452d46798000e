// The game's own names come first where a system type has the same one.
#pragma warning disable IDE0005 // one list for the whole client; not every part of it is built yet
global using System.Numerics;
global using cutscene;
global using dozUtil;
global using drawLib;
global using gameMainParts;
global using Kit;
global using mainMode;
global using MirelAds;
global using observer;
global using orv;
global using orv3DEngine;
global using orvParty;
global using QuestRoadMap;
global using RMQ;
global using ScreenShot;
global using tbx;
global using util;
global using wrap;
global using yxMobile;
global using zq3d;
global using Font = Widgets.Font;
global using Log = Engine.Log;
global using Quaternion = System.Numerics.Quaternion;
global using Random = wrap.Random;
global using Texture = Engine.Texture;
