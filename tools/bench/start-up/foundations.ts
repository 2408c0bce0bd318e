import './device';
import { HybridAppStore } from '@/core/bridge/HybridAppStore';
import { HybridNetworkResponseBridgeStore } from '@/core/bridge/HybridNetworkResponseBridgeStore';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import { SoundService } from '@/core/sound/SoundService';
import { LocalStorageService } from '@/core/storage/LocalStorageService';
import { SecureStorageService } from '@/core/storage/SecureStorageService';
import { showEmptyScreen } from './showEmptyScreen';

// What every app built on this core has, before any feature.
DependencyContainer.bind(ServiceTypes.EventEmitter, EventEmitterService)
  .bind(ServiceTypes.Logging, LoggingService)
  .bind(ServiceTypes.SecureStorage, SecureStorageService)
  .bind(ServiceTypes.LocalStorage, LocalStorageService)
  .bind(ServiceTypes.Sound, SoundService)
  .bind(DomainStoreTypes.AppLifeCycle, AppLifeCycleStore)
  .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
  .bind(DomainStoreTypes.HybridApp, HybridAppStore)
  .bind(DomainStoreTypes.HybridNetworkResponseBridge, HybridNetworkResponseBridgeStore);
for (const token of DependencyContainer.tokens) DependencyContainer.get(token);
showEmptyScreen();
